using Quellmarch.Engine;
using Quellmarch.Engine.Text;

namespace Quellmarch.Foundation;

/// <summary>The letters that a language needs.</summary>
public sealed class LocalizedTextData
{
    /// <summary>The text takes <see cref="fontSize"/> instead of its own size.</summary>
    public bool overrideFontSize;

    public int fontSize;

    /// <summary>The name of a font of the engine, or the path of a font file in content without its ending.</summary>
    public string fontResourcePath = "";

    /// <summary>Null until it is loaded.</summary>
    [NotAuthored] public Font? font;
}
