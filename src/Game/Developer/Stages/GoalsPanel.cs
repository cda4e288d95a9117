using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>Names the goals of a stage, ticks them off, and points to the place of the current one.</summary>
internal sealed class GoalsPanel : Component
{
    private const float BannerSeconds = 4, LineHeight = 26, Margin = 50, ArrowAngle = 180; // its picture points to the left

    private static readonly Vector2 UpperLeft = new(0, 1), Top = new(0.5f, 1), BannerSize = new(560, 64);
    private static readonly Color Done = Color.FromHex(0x7fd18b), Open = Color.FromHex(0xc3cff0);

    /// <summary>Of each goal, in their order.</summary>
    public List<SceneObject> places = [];

    private readonly List<Label> lines = [];
    private Canvas canvas = null!; // these and the mission from the start on
    private Image banner = null!, marker = null!;
    private Mission mission = null!;

    protected override void OnStart()
    {
        canvas = Widgets.Canvas("Goals");
        canvas.Object.Add<GoesWithHud>();
        mission = ((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission();
        var panel = Widgets.Panel(canvas, "", 0, 0, 330, 28 + LineHeight * mission.GetObjectiveCount());
        panel.Rect.Pin(UpperLeft, new Vector2(16, -84), panel.Rect.Size); // below what the player has to spend
        foreach (var goal in mission.GetObjectives())
        {
            var line = Widgets.Label(panel, goal.Description, 16, 0, panel.Rect.Height / 2 - 14 - LineHeight * (lines.Count + 0.5f), 294, LineHeight);
            line.Style.Align = TextAlign.Left;
            lines.Add(line);
        }
        banner = Widgets.Sliced(canvas, Skin.Get("kit_ribbon_blue"), 0, 0, BannerSize.X, BannerSize.Y);
        banner.Border = new Vector4(72, 28, 72, 28);
        banner.Rect.Pin(Top, new Vector2(0, -60), BannerSize);
        Widgets.Label(banner, "", 24, 0, 7, BannerSize.X - 120, 40);
        marker = Widgets.Image(canvas, Skin.Get("kit_tooltip_arrow"), 0, 0, 30, 42);
        marker.TakesPointer = false;
        (marker.Rect.AnchorMin, marker.Rect.AnchorMax) = (Vector2.Zero, Vector2.Zero);
        mission.EventObjectiveChanged.Add(Announce);
        Announce(mission, mission.GetCurrentObjective());
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < lines.Count; i++)
            lines[i].Color = mission.GetObjective(i).IsDone ? Done : i == mission.GetCurrentObjectiveIndex() ? Color.White : Open;
        marker.Object.SetActive(!GenericLogic.IsGameFinished && Place != null);
    }

    protected override void OnLateFrame()
    {
        var camera = UniqueGameObjects.GetWorldCamera();
        if (Place is not { } place || !marker.Object.ActiveSelf || camera == null) return;
        var scale = canvas.Rect.Size / new Vector2(Screen.Width, Screen.Height);
        var bounce = 84 + 6 * MathF.Sin((float)Time.RealTime * 4);
        var point = camera.WorldToScreen(place + new Vector2(0, bounce)) * scale;
        var shown = Vector2.Clamp(point, new Vector2(Margin), canvas.Rect.Size - new Vector2(Margin));
        marker.Rect.AnchoredPosition = shown;
        var way = shown == point ? -Vector2.UnitY : point - shown;
        marker.Transform.Angle = ArrowAngle + float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
    }

    private Vector2? Place => places.ElementAtOrDefault(mission.GetCurrentObjectiveIndex()) is var place
        && place != null ? place.Transform.Position.ToVector2() : null;

    private void Announce(Mission mission, Objective goal)
    {
        if (mission.GetPreviousObjective() != null) new AudioHandlerSoundGroup("ObjectiveCompletedSound").Play();
        banner.Object.SetActive(true);
        banner.GetInChildren<Label>()!.Text = goal.Description;
        Work.Cancel(banner.Object);
        Work.Call(banner.Object, BannerSeconds, () => banner.Object.SetActive(false));
    }
}
