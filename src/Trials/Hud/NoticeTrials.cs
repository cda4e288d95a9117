using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Hud;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Shows cards, hints and boxes, like a stage does. F2 hides the panel.</summary>
internal sealed class NoticeTrials : Component
{
    private static readonly Vector2 buttonSize = new(112, 34);

    /// <summary>The object that hints point at.</summary>
    public SceneObject place = null!;

    private readonly NotificationsManager boxes = new();
    private SecondaryNotificationManager notices = null!;
    private Canvas canvas = null!;
    private TapTutorialScript? mouse;
    private SceneObject? tapHere;

    protected override void OnStart()
    {
        notices = new SecondaryNotificationManager();
        (string, Action)[] trials =
        [
            ("Enemy card", () => notices.ShowNotification("vilerunner")), ("Squad card", () => notices.ShowNotification("sniper")),
            ("Refinery card", () => notices.ShowNotification("refinery")),
            ("Orders card", () => notices.ShowNotification("orders")), ("Click here", PointAtCards), ("Hint", ShowHint), ("Mouse", SwitchMouse),
            ("Box", () => boxes.ShowNotification("Command point", "One more squad can follow you.", "icon_command_point_round", "glyph_star")),
        ];
        canvas = Widgets.Canvas("Notice trials", order: 1);
        for (var i = 0; i < trials.Length; i++)
        {
            var button = Widgets.Button(canvas, trials[i].Item1, Tone.Grey, 0, 0, buttonSize.X, buttonSize.Y);
            button.Get<RectTransform>()!.Pin(new Vector2(1, 0.5f), new Vector2(-14, (trials.Length / 2f - i) * (buttonSize.Y + 2)), buttonSize);
            button.Clicked.Add(trials[i].Item2);
        }
        SecondaryNotificationManager.CHECK_SAVEGAME = false;
    }

    protected override void OnDestroy() => SecondaryNotificationManager.CHECK_SAVEGAME = true;

    protected override void OnFrame()
    {
        if (Input.Pressed(Key.F2)) canvas.Object.SetActive(!canvas.Object.ActiveSelf);
    }

    private void ShowHint() =>
        ContextPopupManager.Instance.ShowContextPopup("Select your rangers", inWorld: true, place, new Vector2(0, 110), ignoreTimeScale: true, fadeIn: true);

    private void PointAtCards()
    {
        if (tapHere == null)
        {
            tapHere = PoolManager.Spawn(Assets.LoadTemplate("hud/TapHere")!)!;
            tapHere.SetParent(UniqueGameObjects.GetGameHud()!.Transform.FindInHierarchy("TutorialTapHereReference")!.Object, worldPositionStays: false);
        }
        else
        {
            PoolManager.ReturnToPoolOrDestroy(tapHere);
            tapHere = null;
        }
    }

    private void SwitchMouse()
    {
        if (mouse == null) mouse = PoolManager.Spawn(Assets.LoadTemplate("hud/TapTutorial")!)!.Get<TapTutorialScript>()!;
        if (mouse.IsShowing) mouse.Hide();
        else mouse.Show(place.Transform.Position.ToVector2());
    }
}
