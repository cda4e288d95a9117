namespace Quellmarch.Menus;

/// <summary>A button over the map that is there from now on.</summary>
public sealed class LevelSelectionFeatureEnableButtonDelegate : LevelSelectionFeatureActionDelegate
{
    public LevelSelectHUDButtonScript button = null!;

    public override void PlayInit() => button.SetEnabled(true);

    public override void PlayShow(Action completed)
    {
        button.SetEnabled(true);
        completed();
    }

    public override void PlayHide(bool animate) => button.SetEnabled(false);
}
