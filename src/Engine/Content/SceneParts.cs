namespace Quellmarch.Engine.Content;

/// <summary>
/// Additional files about a scene, in the game's own formats. <c>content/FOLDER/NAME.json</c> is translated into a list of trees,
/// which are merged into those of the scene NAME. So paths, fields and messages work as in the scene's own file.
/// </summary>
public static class SceneParts
{
    internal static readonly Dictionary<string, Translation> Kinds = [];

    /// <summary>Returns a list of objects, made of nodes that know their lines.</summary>
    /// <param name="others">Reads another file of the same folder by its name; null if there is none.</param>
    public delegate ContentNode Translation(ContentNode file, Func<string, ContentNode?> others, Action<ContentProblem> report);

    public static void Add(string folder, Translation translate) => Kinds[folder] = translate;
}
