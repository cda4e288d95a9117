using Quellmarch.Engine.Drawing;
using Quellmarch.Hud;

namespace Quellmarch.Toolbox;

/// <summary>A menu at the lower edge of a camera's view.</summary>
public sealed class BottomMenuBehaviour : ButtonsMenuBehaviour
{
    private static readonly Vector2[] places =
    [
        new(-80, -5), new(-73, 43), new(-34, 67), new(34, 67), new(74, 43), new(77, -5), new(48, -59), new(0, -83), new(-48, -59), new(-66, 0),
        new(0, 0), new(66, 0), new(150, 0), new(132, 0), new(198, 0), new(0, 69), new(63, 30), new(63, -38), new(0, -69), new(-63, -38),
    ];

    /// <summary>The distance from the edge.</summary>
    public float offset;

    public string cameraName = "";

    private Camera? myCamera;

    public override void AddButton(QuickMenuActionBehaviour action) =>
        MakeButton(buttonTemplate, action).Transform.LocalPosition = new Vector3(places[action.GetButtonPosition()], ButtonDepth);

    public override void ShowQuickMenu(float time)
    {
        Open(ClosedScale);
        foreach (var button in buttons) button.RefreshState();
        Tween.Scale(Object, Vector3.One, time).Ease(Easing.QuadOut);
    }

    // These do nothing: the menu stays at the edge with all its buttons, and there are no keys for them.
    public override void UpdatePosition(Vector2 position) { }
    public override void UpdateZ(float z) { }
    public override void HideDisabledButtons() { }
    public override void SetActionButtonEnabled(QuickMenuActionBehaviour action, bool enabled) { }
    public override Bounds GetButtonsBounds() => default;
    public override bool ExecuteButtonAction(int index) => false;
    public override int GetVisibleButtonCount() => 0;
    public override bool IsSubMenu() => false;

    protected override void OnEnable()
    {
        if (myCamera == null) myCamera = GameObjectExtensions.Find<Camera>(cameraName);
        Dock();
    }

    protected override void OnPhysicsStep() => Dock();

    private void Dock()
    {
        if (myCamera != null) Transform.Position = Transform.Position with { Y = MathF.Round(myCamera.View.Y + offset) };
    }
}
