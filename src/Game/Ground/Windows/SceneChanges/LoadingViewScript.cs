using System.Text.Json;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;

namespace Quellmarch.Windows;

/// <summary>Shows a tip during a scene change.</summary>
public sealed class LoadingViewScript : Component
{
    public LocalizedUITextScript tipsText = null!;
    public LocalizedUITextScript? loadingText;

    /// <summary>The path of a document with all tips.</summary>
    public string loadingTipsJson = TipsProviderSmartImpl.DefaultTips;

    private TipsProvider? tipsProvider;

    /// <summary>Draws a tip, and shows it in the current language.</summary>
    public void UpdateTip()
    {
        Init();
        tipsText.SetText(tipsProvider!.GetTip());
        if (loadingText != null) loadingText.RefreshText();
    }

    // Runs once. If the document can't be read, every tip can appear at any time.
    private void Init()
    {
        if (tipsProvider != null) return;
        try
        {
            tipsProvider = new TipsProviderSmartImpl(Assets.LoadText(loadingTipsJson)?.Text, GameManager.GetInstance().GetSavegames());
        }
        catch (Exception e) when (e is ArgumentException or InvalidOperationException or JsonException)
        {
            Log.Error(e.Message);
            tipsProvider = new TipsProviderImpl();
        }
    }
}
