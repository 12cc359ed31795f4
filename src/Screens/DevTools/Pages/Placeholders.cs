using Tolvik.Engine;

namespace Tolvik.Screens.DevTools.Pages;

// Kept beside the others; they do nothing.

sealed class VisualNovelScript : Behaviour;

sealed class MovieButtonsScript : Behaviour;

sealed class LocalDataRetrieverScript : Behaviour;
