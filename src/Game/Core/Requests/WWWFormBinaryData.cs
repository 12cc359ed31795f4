/*
 * Carries one file's bytes, name and MIME type to WWWProcessor, which logs it by ToString: the
 * size, not the contents.
 */
namespace Tolvik.Game.Core;

/// <summary>A file that travels in a form.</summary>
public sealed class WWWFormBinaryData(byte[] contents, string fileName, string mimeType)
{
    public byte[] GetContents() => contents;
    public string GetFileName() => fileName;
    public string GetMimeType() => mimeType;

    public override string ToString() => $"{contents.Length} bytes,{fileName},{mimeType}";
}
