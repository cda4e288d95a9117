using Quellmarch.Controls;
using Quellmarch.Meta;

namespace Quellmarch.Windows;

/// <summary>Picks a tip from the general ones and those of the unlocked stages.</summary>
public sealed class TipsProviderSmartImpl : TipsProvider
{
    public const string DefaultTips = "LoadingTips";

    private readonly ISavegamesManager savegames;
    private readonly LoadingTips loadingTips;

    public TipsProviderSmartImpl(string? json, ISavegamesManager savegames)
    {
        if (json == null) throw new ArgumentException("Loading tips asset is null");
        this.savegames = savegames;
        loadingTips = json.ToObject<LoadingTips>() ?? new LoadingTips();
        if (loadingTips.generalTips == null || loadingTips.tipsPerStage == null) throw new InvalidOperationException("No general tips nor tips per stage.");
        if (loadingTips.generalTips.tips.Count == 0 && loadingTips.tipsPerStage.Count == 0)
            throw new InvalidOperationException("No tips loaded, will fail. Define at least one general tip.");
    }

    public string GetTip()
    {
        var pool = new List<string>();
        loadingTips.generalTips!.AddTo(pool);
        foreach (var (stage, progress) in savegames.GetCurrentSavegame().GetStagesProgress().GetStages())
            if (!progress.IsLocked()) GetLoadingTipSet(stage)?.AddTo(pool);
        for (; pool.DFRandomItem() is { } tip; pool.Remove(tip))
            if (KeysInTexts.Fill(Localization.GetLocalizedString(tip)) is { } text) return text;
        Log.Error("Failed to generate loading tip");
        return "";
    }

    /// <summary>Null if the stage has no tips of its own.</summary>
    public LoadingTipSet? GetLoadingTipSet(string id) => loadingTips.tipsPerStage!.Find(set => set.id == id);
}

/// <summary>The document with the tips, as it is written.</summary>
public sealed class LoadingTips
{
    public LoadingTipSet? generalTips;
    public List<LoadingTipSet>? tipsPerStage;
}

/// <summary>Text keys, and the stage that unlocks them.</summary>
public sealed class LoadingTipSet
{
    public string id = "";
    public List<string> tips = [];

    public void AddTo(List<string> pool) => pool.AddRange(tips.Except(pool));
}
