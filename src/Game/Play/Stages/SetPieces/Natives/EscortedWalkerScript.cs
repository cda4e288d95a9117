using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// A character that the player can't give orders to. He stands still and can't be hurt until he sets out. Then he belongs to the player and
/// walks along a lane by himself. If enemies are in his way, he stops and says so.
/// </summary>
public sealed class EscortedWalkerScript : Component
{
    private const float WordsShown = 4; // seconds

    private static readonly Vector2 aboveHead = new(0, 130);

    /// <summary>The index of his lane in the list of the stage's paths.</summary>
    public int path;

    /// <summary>An enemy closer than this is in his way.</summary>
    public float inTheWay = 120;

    /// <summary>What he says when he sets out, and when he stops.</summary>
    [NameOf("text")] public string setsOutText = "", stoppedText = "";

    private readonly Accumulator look = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    private readonly Accumulator silence = new() { total = 15 };
    private readonly List<TargetableBehaviour> near = [];
    private TargetableBehaviour targetable = null!;
    private FollowPathBehaviour way = null!;
    private ContextPopupTextScript? words;

    public bool IsWalking { get; private set; }

    public void SetOut()
    {
        if (IsWalking || UniqueGameObjects.GetWorld()!.GetPath(path) is not { } lane) return;
        SetWaiting(false);
        targetable.ChangePlayer(Players.PLAYER_0);
        way.EventEndOfPathReached.Add(OnArrived);
        way.SetNavigator(new SubpathNavigator(lane.GetSubpath(0), path));
        IsWalking = true;
        Say(setsOutText);
    }

    public void Say([NameOf("text")] string text)
    {
        silence.Reset();
        if (text.Length == 0) return;
        if (words != null && words.IsShownAt(Object)) words.Hide();
        var line = Localization.GetLocalizedString(text);
        words = ContextPopupManager.Instance.ShowContextPopup(line, inWorld: true, Object, aboveHead, ignoreTimeScale: false, fadeIn: true);
        if (words != null) words.HideAfter(ReadingTime.Of(line, atLeast: WordsShown));
    }

    protected override void OnStart()
    {
        targetable = Get<TargetableBehaviour>()!;
        way = Get<FollowPathBehaviour>()!;
        SetWaiting(true);
    }

    protected override void OnPhysicsStep()
    {
        silence.Increase(Time.Delta);
        look.Increase(Time.Delta);
        if (!IsWalking || !look.IsFull() || Get<DisableActionScript>()!.IsDisabled) return; // he may have something else to do before the end of his lane
        look.Reset();
        var stops = IsSomebodyInTheWay();
        if (stops == !way.Enabled) return;
        if (stops) way.StopRunning();
        way.Enabled = !stops;
        if (stops && silence.IsFull()) Say(stoppedText);
    }

    private void SetWaiting(bool waits)
    {
        targetable.health!.SetInvulnerable(waits);
        targetable.CanBeTarget = !waits;
        var disable = Get<DisableActionScript>()!;
        if (waits) disable.DisableObject();
        else disable.EnableObject();
        if (waits && Get<IdleBehaviour>() is { } idle) idle.PlayIdleAnimation();
    }

    private void OnArrived(SceneObject walker)
    {
        way.EventEndOfPathReached.Remove(OnArrived);
        IsWalking = false;
    }

    /// <summary>Enemies that can't walk are ignored.</summary>
    private bool IsSomebodyInTheWay()
    {
        near.Clear();
        Utils.CollectTargetsInArea(targetable.EnemyPlayers, new TargetsFilter
        {
            areaCenter = targetable.GetPosition(), range = inTheWay, targets = near, movementSpaceType = MovementSpaceType.All, targetType = TargetType.Unit
        });
        return near.Exists(static enemy => enemy.NavMovementBehaviour != null && enemy.IsTargetable());
    }
}
