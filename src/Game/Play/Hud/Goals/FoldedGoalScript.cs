using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>
/// Moves the list of goals up beside the pause button as soon as it has been the same for a while and has only one goal; sooner if it covers
/// something that nobody may miss. There it is as small as the other panels in that row, and no longer covers the battle.
/// </summary>
public sealed class FoldedGoalScript : Component
{
    private const float StaysOpen = 6, StaysInTheWay = 3, FoldTime = 0.3f; // seconds
    private const float BesideText = 76, WidestText = 216;
    private const float NarrowWindow = 1214; // a boss's panel, which keeps beside the counters, needs the place there

    private static readonly Vector2 foldedPlace = new(-82, -12);

    /// <summary>The list's title, which is only there while the list is open.</summary>
    public SceneObject title = null!;

    [NameOf("sprite")] public string openPicture = "kit_panel_titled", foldedPicture = "kit_pill";

    private RectTransform? panel; // null until it is shown for the first time, in its open place
    private Vector2 openPlace;
    private float openWidth, unchanged;

    /// <summary>From 0 (open) to 1 (folded).</summary>
    public float Share { get; private set; }

    /// <summary>Something in the list is new.</summary>
    public void Open() => unchanged = 0;

    /// <summary>Returns whether the list has to be arranged again.</summary>
    public bool Move(bool hasOneGoal)
    {
        unchanged += Time.Delta;
        if (hasOneGoal && unchanged is >= StaysInTheWay and < StaysOpen && !ScreenPlan.ForPanels.IsFree(HudPanels.GetScreenArea(panel!))) unchanged = StaysOpen;
        var isFolded = hasOneGoal && unchanged >= StaysOpen && !(Screen.Width < NarrowWindow && DecisiveTargets.IsBossFight);
        if (Share == (isFolded ? 1 : 0)) return false;
        Share = Math.Clamp(Share + (isFolded ? 1 : -1) * Time.UnscaledDelta / FoldTime, 0, 1);
        title.SetActive(Share == 0);
        panel!.Get<NamedImage>()!.Show(Share == 0 ? openPicture : foldedPicture);
        return true;
    }

    public void Place(float widestGoal)
    {
        if (panel == null) return;
        panel.AnchoredPosition = Vector2.Lerp(openPlace, foldedPlace, Share);
        panel.Width = float.Lerp(openWidth, Math.Min(widestGoal, WidestText) + BesideText, Share);
    }

    protected override void OnCreate()
    {
        panel = RectTransform.Of(Object);
        (openPlace, openWidth) = (panel.AnchoredPosition, panel.Width);
    }
}
