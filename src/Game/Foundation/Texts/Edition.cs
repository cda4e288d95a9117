using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Foundation.Texts;

/// <summary>For whom this build is made: content/data/edition.json.</summary>
public sealed class Edition : DataAsset
{
    /// <summary>The language in which the game starts until the player chooses another.</summary>
    public string language = "";

    /// <summary>Null when the build doesn't say.</summary>
    public static Edition? Current => Assets.Load<Edition>("", "edition");
}
