namespace Quellmarch.Foundation;

/// <summary>A resource that depends on the language: a default one, and different ones for some languages. Only one is loaded at a time.</summary>
public sealed class LocalizedResource<T>(Resource<T> defaultResource) : Resource<T>
{
    private readonly Dictionary<string, Resource<T>> localizedResources = [];
    private Resource<T>? currentResource;

    public void AddOverride(string languageCode, Resource<T> resource) => localizedResources[languageCode] = resource;

    public Resource<T> GetResourceLocale(string languageCode) => localizedResources.GetValueOrDefault(languageCode, defaultResource);

    public T Get()
    {
        var resource = GetResourceLocale(Localization.GetConfiguredLocale().GetLanguageCode());
        if (resource != currentResource)
        {
            currentResource?.Unload();
            currentResource = resource;
            resource.Load();
        }
        return currentResource.Get();
    }

    public void Unload()
    {
        currentResource = null;
        defaultResource.Unload();
        foreach (var resource in localizedResources.Values) resource.Unload();
    }

    /// <summary>Not supported: <see cref="Get"/> loads what the language needs.</summary>
    public void Load() => throw new NotImplementedException("A localized resource is loaded by asking for its value.");
}
