namespace Quellmarch.Foundation;

/// <summary>Follows the language: a resource for all, and others for the languages that need them. One is loaded at a time.</summary>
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

    /// <summary>Not possible: <see cref="Get"/> loads what the language needs.</summary>
    public void Load() => throw new NotImplementedException("A localized resource is loaded by asking for its value.");
}
