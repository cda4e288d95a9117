using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Windows;

/// <summary>Shows a tip on what covers a scene change.</summary>
public sealed class LoadingViewScript : Component
{
    public LocalizedUITextScript tipsText = null!;
    public LocalizedUITextScript? loadingText;

    /// <summary>Another one each time, in the language of the moment.</summary>
    public void UpdateTip()
    {
        tipsText.SetText(new TipsProviderImpl().GetTip());
        if (loadingText != null) loadingText.RefreshText();
    }
}
