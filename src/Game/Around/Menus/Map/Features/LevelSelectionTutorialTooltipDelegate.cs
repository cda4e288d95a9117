using Quellmarch.Engine.Content;

namespace Quellmarch.Menus;

/// <summary>A hint that stays while the player continues.</summary>
public sealed class LevelSelectionTutorialTooltipDelegate : LevelSelectionFeatureAnimatorDelegate
{
    [NameOf("text")] public string textLocalizationKey = "";
    public SceneObject tooltip = null!;

    public override void PlayShow(Action completed)
    {
        SetText();
        base.PlayShow(static () => { });
        completed();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SetText();
    }

    private void SetText()
    {
        if (tooltip.GetInChildren<LocalizedUITextScript>(includeInactive: true) is LocalizedUITextScript text) text.SetLocalizedKey(textLocalizationKey);
    }
}
