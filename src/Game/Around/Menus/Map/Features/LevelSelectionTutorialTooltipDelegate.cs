using Quellmarch.Command;
using Quellmarch.Engine.Content;

namespace Quellmarch.Menus;

/// <summary>A hint that stays while the player continues. It replaces the tooltip of the button that it points to.</summary>
public sealed class LevelSelectionTutorialTooltipDelegate : LevelSelectionFeatureAnimatorDelegate
{
    [NameOf("text")] public string textLocalizationKey = "";
    public SceneObject tooltip = null!;

    public override void PlayShow(Action completed)
    {
        SetText();
        AllowTooltip(false);
        base.PlayShow(static () => { });
        completed();
    }

    public override void PlayHide(bool animate)
    {
        base.PlayHide(animate);
        AllowTooltip(true);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SetText();
    }

    private void AllowTooltip(bool isAllowed)
    {
        if (tooltip.GetInParents<HotkeyViewElementScript>() is { } ofButton) ofButton.Enabled = isAllowed;
    }

    private void SetText()
    {
        if (tooltip.GetInChildren<LocalizedUITextScript>(includeInactive: true) is LocalizedUITextScript text) text.SetLocalizedKey(textLocalizationKey);
    }
}
