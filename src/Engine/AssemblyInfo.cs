using System.Runtime.CompilerServices;

[assembly: InternalsVisibleTo("Tolvik.Engine.Tests")]
[assembly: InternalsVisibleTo("Tolvik.Stage")]
