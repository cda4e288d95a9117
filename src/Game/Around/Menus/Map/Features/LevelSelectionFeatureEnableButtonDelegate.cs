namespace Quellmarch.Menus;

/// <summary>Shows a button on the map from the start. One that only applies later appears with an animation.</summary>
public sealed class LevelSelectionFeatureEnableButtonDelegate : LevelSelectionFeatureActionDelegate
{
    public LevelSelectHUDButtonScript button = null!;

    public override void PlayInit() => button.SetEnabled(true);

    public override void PlayShow(Action completed)
    {
        if (!button.isEnabled) button.ActivateWithAnimation(null);
        completed();
    }

    public override void PlayHide(bool animate) => button.SetEnabled(false);
}
