namespace Quellmarch.Engine.Content;

/// <summary>Assets that are being loaded, one after another.</summary>
public sealed class AssetLoad<T> : AssetLoad where T : class, IAsset
{
    private readonly string pack;
    private readonly string[] names;
    private readonly List<T?> loaded = [];

    internal AssetLoad(string pack, string[] names) => (this.pack, this.names) = (pack, names);

    /// <summary>In the order of the requested names; null for each asset that is missing or damaged.</summary>
    public IReadOnlyList<T?> Loaded => loaded;

    public override bool IsDone => loaded.Count == names.Length;

    public override float Progress => names.Length == 0 ? 1 : (float)loaded.Count / names.Length;

    internal override void LoadNext()
    {
        T? asset = null;
        try { asset = Assets.Load<T>(pack, names[loaded.Count]); }
        catch (Exception e) { Log.Exception(e); }
        loaded.Add(asset);
    }
}

public abstract class AssetLoad : ILoading
{
    public abstract bool IsDone { get; }

    public abstract float Progress { get; }

    internal abstract void LoadNext();
}
