using Quellmarch.Engine.Content;
using Quellmarch.Hud;

namespace Quellmarch.Stages;

/// <summary>The king of the Gaar looks for Karst's throne in the dark. The more fires burn, the sooner he is there; a clock shows when.</summary>
public sealed class KingInTheDark : Component
{
    [NameOf("text")] private const string Title = "NOTICE_KING_IN_THE_DARK_TITLE", Text = "NOTICE_KING_IN_THE_DARK";
    [NameOf("text")] private const string HeArrives = "STAGE_21_KING_ARRIVES";
    private const float TimeToRead = 6; // seconds

    public List<SignalFire> fires = [];

    /// <summary>How long he needs if none burns. One fire halves that, with two he needs a third, and so on.</summary>
    public float seconds = 120;

    private readonly Accumulator clock = new();
    private float way; // the part that is behind him
    private Notification notice;

    public bool IsLooking() => way is > 0 and < 1;
    public bool IsHalfWay() => way >= 0.5f;
    public bool IsHere() => way >= 1;

    /// <summary>He has seen the blue light of Karst's open portal.</summary>
    public void Arrive() => way = 1;

    protected override void OnEnable()
    {
        foreach (var fire in fires) fire.IsNeeded = true;
        UniqueGameObjects.GetTimerView()?.StartTimer(clock, HeArrives);
        BattleNotices.Tell(NotificationType.None, Title, Text, TimeToRead, ref notice, isUrgent: true);
    }

    protected override void OnDisable()
    {
        UniqueGameObjects.GetTimerView()?.StopTimer();
        foreach (var fire in fires)
            if (fire != null) fire.IsNeeded = false;
    }

    protected override void OnPhysicsStep()
    {
        var pace = (1 + fires.Count(static fire => fire.IsBurning)) / seconds;
        way += pace * Time.Delta;
        var left = (1 - way) / pace;
        (clock.total, clock.current) = (seconds, Math.Max(0, seconds - left));
        if (IsHere()) Enabled = false;
    }
}
