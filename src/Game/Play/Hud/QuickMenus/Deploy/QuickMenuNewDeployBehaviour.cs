namespace Quellmarch.Hud;

/// <summary>The buttons of the deploy menus fly to their places: families from the center, and squads from the position of their family.</summary>
public sealed class QuickMenuNewDeployBehaviour : QuickMenuBehaviour
{
    private const int SelectedFamilyPlace = 32;
    private const float Overshoot = 1.1f;
    private const float SubMenuSeconds = 0.08f, FamiliesSeconds = 0.1f; // for opening, and the same again for closing
    private const float HideSeconds = 0.02f;

    private static readonly Vector3 smallScale = new(0.5f, 0.5f, 1);

    private readonly List<Vector3> buttonOriginalPositions = []; // set when it is first shown

    public override void ShowQuickMenu(float time)
    {
        if (buttonOriginalPositions.Count == 0) buttonOriginalPositions.AddRange(buttons.Select(static button => button.Transform.LocalPosition));
        Open(Vector3.One);
        for (var i = 0; i < buttons.Count; i++)
        {
            buttons[i].RefreshState();
            Fly(buttons[i], buttonOriginalPositions[i]);
        }
    }

    public override void HideQuickMenu()
    {
        foreach (var button in buttons) Work.Cancel(button.Object);
        Close(smallScale, HideSeconds);
    }

    /// <summary>Families lie so close to the center that one is always near the pointer. A press only shows its squads.</summary>
    public override bool HasButtonAt(Vector2 place) => false;

    protected override void HideFinished()
    {
        base.HideFinished();
        Transform.LocalScale = Vector3.One;
    }

    private static void Fly(MenuButtonBehaviour button, Vector3 place)
    {
        var start = button.isSubMenuButton ? QuickMenuPlaces.Of(SelectedFamilyPlace) : Vector2.Zero;
        var seconds = button.isSubMenuButton ? SubMenuSeconds : FamiliesSeconds;
        Work.Cancel(button.Object);
        button.Transform.LocalPosition = new Vector3(start, place.Z);
        button.IsTouchable = false;
        Tween.MoveLocal(button.Object, new Vector3(place.X * Overshoot, place.Y * Overshoot, place.Z), seconds).OnComplete(() =>
            Tween.MoveLocal(button.Object, place, seconds).OnComplete(static arrived => arrived.IsTouchable = true, button));
    }
}
