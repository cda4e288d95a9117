using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Foundation;

/// <summary>Settings of one variant of a program.</summary>
public class BuildFlavor
{
    public string id = "";
}

/// <summary>Reads the variant of this build, content/activeBuildFlavor.json, when it is first asked for.</summary>
public static class BuildFlavorManager<T> where T : BuildFlavor
{
    private const string BUILD_FLAVOR_RESOURCES_PATH = "activeBuildFlavor";

    private static T? currentBuildFlavor;

    public static T CurrentBuildFlavor => currentBuildFlavor ??= Load();

    private static T Load()
    {
        Log.Info("Loading Build Flavor");
        if (Assets.LoadText(BUILD_FLAVOR_RESOURCES_PATH)?.Text.ToObject<T>() is not { } flavor)
        {
            Log.Error("Build Flavor: Could not load flavor");
            throw new InvalidOperationException($"The text \"{BUILD_FLAVOR_RESOURCES_PATH}\" is missing");
        }
        Log.Info($"Build Flavor: config\n{flavor.id}"); // no more: it may hold keys
        return flavor;
    }
}
