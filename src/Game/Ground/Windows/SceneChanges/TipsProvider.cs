using Quellmarch.Controls;

namespace Quellmarch.Windows;

/// <summary>Provides a text to read while a scene loads.</summary>
public interface TipsProvider
{
    string GetTip();
}

/// <summary>Picks any of the tips. They are numbered from 0, and the first number without a text ends the list.</summary>
public sealed class TipsProviderImpl : TipsProvider
{
    private const string defaultTip = "No tips this time.";

    private readonly List<string> tips = [];

    public TipsProviderImpl()
    {
        while (Localization.GetLocalizedString($"LOADING_SCENE_TIPS_{tips.Count}", null) is { } tip) tips.Add(tip);
    }

    public string GetTip() => tips.Count == 0 ? defaultTip : KeysInTexts.Fill(tips[Rng.Range(0, tips.Count)]) ?? defaultTip;
}
