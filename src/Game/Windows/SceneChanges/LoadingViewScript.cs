using System.Text.Json;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Meta;

namespace Quellmarch.Windows;

/// <summary>Shows a tip on what covers a scene change.</summary>
public sealed class LoadingViewScript : Component
{
    public LocalizedUITextScript tipsText = null!;
    public LocalizedUITextScript? loadingText;

    /// <summary>The path of a text with all tips.</summary>
    public string loadingTipsJson = TipsProviderSmartImpl.DefaultTips;

    private TipsProvider? tipsProvider;

    /// <summary>Once. Without a document that can be read, any tip may come at any time.</summary>
    public void Init(GameManager gameManager)
    {
        if (tipsProvider != null) return;
        try
        {
            tipsProvider = new TipsProviderSmartImpl(Assets.LoadText(loadingTipsJson)?.Text, gameManager.GetSavegames());
        }
        catch (Exception e) when (e is ArgumentException or InvalidOperationException or JsonException)
        {
            Log.Error(e.Message);
            tipsProvider = new TipsProviderImpl();
        }
    }

    /// <summary>Another one each time, in the language of the moment.</summary>
    public void UpdateTip()
    {
        tipsText.SetText(tipsProvider?.GetTip() ?? "");
        if (loadingText != null) loadingText.RefreshText();
    }
}
