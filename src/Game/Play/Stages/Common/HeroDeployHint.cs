using Quellmarch.Hud;

namespace Quellmarch.Stages;

/// <summary>Shows a hint at the hero's portrait that he can be deployed, until the player has done so once.</summary>
public sealed class HeroDeployHint
{
    private const string Attach = "DeployHero";

    private static readonly Vector2 besidePortrait = new(90, 172);

    private ContextPopupTextScript? tooltip;
    private bool isLearned;

    public bool IsShowing => tooltip != null && tooltip.IsShowing;

    public void Show(SceneObject portrait)
    {
        if (isLearned || IsShowing) return;
        var place = ContextPopupManager.GetContextAttachObject(portrait, Attach);
        tooltip = ContextPopupManager.Instance.ShowDeployHeroPopup(inWorld: false, place, besidePortrait, ignoreTimeScale: true);
    }

    /// <summary>False if the hint wasn't showing.</summary>
    public bool Dismiss()
    {
        if (!IsShowing) return false;
        tooltip!.Hide();
        tooltip = null; // the same bubble may show another text later
        return isLearned = true;
    }
}
