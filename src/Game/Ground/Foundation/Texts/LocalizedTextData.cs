using Quellmarch.Engine.Text;

namespace Quellmarch.Foundation;

/// <summary>The font that a language needs.</summary>
public sealed class LocalizedTextData
{
    /// <summary>Uses <see cref="fontSize"/> instead of the text's own size.</summary>
    public bool overrideFontSize;

    public int fontSize;

    /// <summary>The name of one of the engine's fonts, or the path of a font file in the content folder without its extension.</summary>
    public string fontResourcePath = "";

    /// <summary>Null until it is loaded.</summary>
    [NotAuthored] public Font? font;
}
