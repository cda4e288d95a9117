using Quellmarch.Engine;

namespace Quellmarch.Foundation;

/// <summary>A level of several scenes: the first replaces what is there, the others are added to it.</summary>
public sealed class MultisceneAsset : DataAsset
{
    // For those who sort levels; the game reads only the scenes.
    public string levelName = "";
    public string designName = "";
    public string category = "";

    public List<SceneField> scenes = [];
}
