namespace Quellmarch.Engine;

/// <summary>A record of authored fields that is loaded by name. Copy it before changing it.</summary>
public abstract class DataAsset : IAsset
{
    public string Name { get; internal set; } = "";

    /// <summary>An independent copy, whose <see cref="OnLoaded"/> has run.</summary>
    public static T Copy<T>(T asset) where T : DataAsset
    {
        var copy = (T)Copiers.MakeCopy(asset);
        copy.Name = asset.Name;
        copy.FinishLoading();
        return copy;
    }

    /// <summary>Runs once the authored fields are set, after loading and after copying.</summary>
    protected virtual void OnLoaded() { }

    internal void FinishLoading() => OnLoaded();
}
