namespace Quellmarch.Foundation;

/// <summary>A font for one purpose, such as titles, with different fonts for some languages.</summary>
public sealed class LocalizedFontResourceAsset : DeclarableResourceAsset
{
    public string resourceId = "";
    public LocalizedTextData defaultData = new();
    public List<LocalizedFontOverrideData> localizableOverrides = [];

    public override void DeclareResources(ResourcesManager manager)
    {
        var resource = new LocalizedResource<LocalizedTextData>(Loadable(defaultData));
        foreach (var entry in localizableOverrides) resource.AddOverride(entry.localeCode, Loadable(entry.data));
        manager.AddResource(resourceId, resource);
    }

    private static LoadableResource<LocalizedTextData> Loadable(LocalizedTextData data) => new(new LocalizedTextDataResourceLoader(data));
}

public sealed class LocalizedFontOverrideData
{
    public string localeCode = "";
    public LocalizedTextData data = new();
}
