using Quellmarch.Engine.Content;

namespace Quellmarch.Foundation;

/// <summary>Holds the game's only resources manager, which is created at the first request and includes the fonts.</summary>
public sealed class ResourcesManagerProvider : Component
{
    public const string ResoucesManagerId = "~ResorucesManager";

    private ResourcesManager resourceManager = null!;

    public static ResourcesManager GetResourcesManager()
    {
        var provider = GameObjectExtensions.Find<ResourcesManagerProvider>(ResoucesManagerId);
        return (provider != null ? provider : Create()).resourceManager;
    }

    /// <summary>A manager that only has the fonts.</summary>
    public static ResourcesManager LoadFonts()
    {
        var manager = new ResourcesManagerImpl();
        Assets.Load<DeclarableResourceListAsset>("", "CustomResources/FontResources")?.DeclareResources(manager);
        return manager;
    }

    /// <summary>The next request creates a new one.</summary>
    public static void DestroyResourcesManager()
    {
        var o = SceneObject.Find(ResoucesManagerId);
        if (o != null) o.DestroyNow();
    }

    private static ResourcesManagerProvider Create()
    {
        var o = new SceneObject(ResoucesManagerId);
        o.KeepAcrossScenes();
        var provider = o.Add<ResourcesManagerProvider>();
        provider.resourceManager = LoadFonts();
        return provider;
    }
}
