using System.Text.Json;
using Quellmarch.Engine.Content;

namespace Quellmarch.Foundation;

/// <summary>The settings of one variant of a program.</summary>
public class BuildFlavor
{
    public string id = "";
}

/// <summary>
/// Reads the settings of this build from content/activeBuildFlavor.json at the first request. If the file is missing or damaged,
/// every setting keeps its default.
/// </summary>
public static class BuildFlavorManager<T> where T : BuildFlavor, new()
{
    private const string BUILD_FLAVOR_RESOURCES_PATH = "activeBuildFlavor";

    private static T? currentBuildFlavor;

    public static T CurrentBuildFlavor => currentBuildFlavor ??= Load();

    private static T Load()
    {
        Log.Info("Loading Build Flavor");
        if (Assets.LoadText(BUILD_FLAVOR_RESOURCES_PATH) is not { } file) return new T();
        if (Read(file) is not { } flavor)
        {
            Log.Error($"Build Flavor: Could not load flavor from {BUILD_FLAVOR_RESOURCES_PATH}.json");
            return new T();
        }
        Log.Info($"Build Flavor: config\n{flavor.id}"); // only the id, because the file can contain keys
        return flavor;
    }

    private static T? Read(TextAsset file)
    {
        try { return file.Text.ToObject<T>(); }
        catch (JsonException) { return null; }
    }
}
