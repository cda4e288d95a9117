using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Windows;

/// <summary>Knows something worth reading while a scene loads.</summary>
public interface TipsProvider
{
    string GetTip();
}

/// <summary>Any of the tips that have a text: they are numbered from 0 without a gap.</summary>
public sealed class TipsProviderImpl : TipsProvider
{
    private const string defaultTip = "No tips this time.";

    private readonly List<string> tips = [];

    public TipsProviderImpl()
    {
        while (Localization.GetLocalizedString($"LOADING_SCENE_TIPS_{tips.Count}", null) is { } tip) tips.Add(tip);
    }

    public string GetTip() => tips.Count == 0 ? defaultTip : tips[Rng.Range(0, tips.Count)];
}
