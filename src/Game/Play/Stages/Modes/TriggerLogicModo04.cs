using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Four minutes at the crossroads of the fourth stage. The clock shows how much longer the point has to be held.</summary>
public sealed class TriggerLogicModo04 : TriggerLogicCampaign
{
    [NameOf("text")] private const string OneGoesOut = "MODE04_SPITTERBUGS", Fellswarms = "MODE04_FELLSWARMS", Empty = "MODE04_EMPTY", Flags = "MODE04_FLAGS";
    [NameOf("text")] private const string LastStorm = "MODE04_LAST_STORM";
    [NameOf("text")] private const string Gunners = "MODE04_GUNNERS", Rangers = "MODE04_RANGERS", Snipers = "MODE04_SNIPERS", FetchThem = "MODE04_FETCH_THEM";
    [NameOf("object")] private const string North = "North bowl", South = "South bowl", West = "West arm";

    private const float NoticeTime = 7; // seconds

    public CapturableScript controlPoint = null!;

    private float held; // seconds
    private Notification notice;

    public void ExplainSpitterbugs() => StageHint.Show(this, OneGoesOut);

    public void ExplainFlags() => StageHint.Show(this, Flags);

    public void ExplainFellswarms() => StageHint.Show(this, Fellswarms);

    public void AnnounceGunners() => Announce(Gunners, North);

    public void AnnounceRangers() => Announce(Rangers, South);

    public void AnnounceSnipers() => Announce(Snipers, West);

    public void WarnOfLastStorm() => StageHint.Show(this, LastStorm);

    public void WarnOfEmptyRing() => StageHint.Show(this, Empty);

    /// <summary>Since it was last asked.</summary>
    public bool HasClockRunBack()
    {
        var before = held;
        held = controlPoint.captureCooldown.current;
        return held < before;
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        UniqueGameObjects.GetResourcesView()?.HideAll(); // the player can't deploy anyone here
        controlPoint.EventOnStartCapturing.Add(static point =>
        {
            UniqueGameObjects.GetTimerView()?.StartTimer(point.captureCooldown);
        });
    }

    /// <summary>A click on the banner shows where they are.</summary>
    private void Announce(string who, string where) =>
        BattleNotices.Tell(NotificationType.None, who, FetchThem, NoticeTime, ref notice, place: SceneObject.Find(where), isUrgent: true);
}
