namespace Quellmarch.Foundation;

/// <summary>A level made of several scenes: the first replaces the current scene, the others are added.</summary>
public sealed class MultisceneAsset : DataAsset
{
    // Helps to sort levels; the game only reads the scenes.
    public string levelName = "";
    public string designName = "";
    public string category = "";

    public List<SceneField> scenes = [];
}
