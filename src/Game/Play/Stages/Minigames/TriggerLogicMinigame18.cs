using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// Three mechas with cold engines, none of which can be lost on the way. Once they have warmed up at all the springs and come to the fire, the Gaar see
/// guests where they expected thieves, and invite them in.
/// </summary>
public sealed class TriggerLogicMinigame18 : TriggerLogicMinigame
{
    private const string SecondWarm = "Second spring warm";
    [NameOf("object")] private const string Elder = "FengarGuest";
    [NameOf("text")] private const string Thieves = "MINIGAME_18_THIEVES", Guests = "MINIGAME_18_GUESTS", TakeTurns = "MINIGAME_18_TAKE_TURNS",
        Frozen = "MINIGAME_18_FROZEN", Crowded = "MINIGAME_18_CROWDED", ToFire = "MINIGAME_18_TO_FIRE", NoRest = "MINIGAME_18_NO_REST";

    private const int Springs = 0; // index of the goal
    private const float LookAgain = 0.5f, Breath = 6; // seconds; the second is between two explanations
    private const float AtFire = 250, Near = 300, RoomForWords = 200;
    private const float RoomBelow = 200, ArrowOverlap = 11; // screen points

    private static readonly Vector2 betweenSeats = new(30, -75); // in a half circle in front of the fire
    private static readonly Vector2 belowFeet = new(0, -150);

    public List<PickupScript> springs = [];

    /// <summary>The film at the fire, the mechas' places when it begins, and where they go.</summary>
    public SceneObject ending = null!;
    public List<SceneObject> mechaCinematicPositions = [];
    public SceneObject endPoisitonObject = null!;

    /// <summary>After the last spring, the zone of those who go for the weakest mecha.</summary>
    public EnemiesPatrolZoneBehaviour hunt = null!;

    private readonly List<SquadBehaviour> squads = [];
    private double explained = double.PositiveInfinity; // when
    private int warmed;

    /// <summary>The springs don't have to be visited in order.</summary>
    public bool AreAllWarm => warmed == springs.Count;

    /// <summary>The elder expected thieves, and sees a fire instead.</summary>
    public void AskIn()
    {
        if (SceneObject.Find(Elder) is { } elder) StageHint.Speak(elder, Guests);
        else Log.Error($"There is no \"{Elder}\" to ask them in", this);
    }

    /// <summary>Warm water repairs whoever isn't hit.</summary>
    public void ExplainBath()
    {
        LetMechaSpeak(TakeTurns);
        explained = Time.Now;
    }

    /// <summary>Pilots who have lost their mecha get a new one immediately.</summary>
    public void TransformAllPilotsIntoMechas()
    {
        var pilots = new List<MechaPilotCallMechaActionBehaviour>();
        SceneObject.FindAll(pilots);
        foreach (var pilot in pilots) pilot.cooldown.Fill();
    }

    public void PositionMechasForEndCinematic()
    {
        FindSquads();
        foreach (var (squad, place) in squads.Zip(mechaCinematicPositions, static (squad, place) => (squad, place.Transform.Position)))
        {
            squad.Transform.Place(place);
            squad.ChangeSquadPosition(place.ToVector2(), showFeedback: false);
            if (squad.squadSlots[0].unit is { Exists: true } mecha) mecha.Transform.Place(place);
        }
    }

    public void MoveMechaToEnd(int index)
    {
        if (index >= squads.Count) return;
        var seat = endPoisitonObject.Transform.Position.ToVector2() + (index - 1) * betweenSeats;
        squads[index].ChangeSquadPosition(seat, showFeedback: false);
    }

    public void HideMechaLifeBars()
    {
        FindSquads();
        foreach (var squad in squads)
            if (squad.squadSlots[0].unit is { Exists: true } mecha) mecha.Get<HealthBehaviour>()!.LifebarVisible = false;
    }

    public void DeactivateMechas()
    {
        foreach (var squad in squads)
            if (squad.squadSlots[0].unit is { Exists: true } mecha) mecha.SetActive(false);
    }

    /// <summary>Someone has heard the engines, and comes to see who it is.</summary>
    [TriggerEventHandler(SecondWarm)]
    public void OnSecondSpringWarm(TriggerEvent captured) => Work.Start(this, CallThieves());

    protected override void AddDefeatConditions() => LoseWithFirstSquad();

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        foreach (var spring in springs)
        {
            spring.EventOnPickupCaptured.Add(_ => OnWarmed());
            MissionsManager.ShowObjectiveIndicator(spring.Object, primaryMission.GetCurrentObjective());
        }
        CountWarmed();
        Work.Start(this, LookAfterMechas());
    }

    private void CountWarmed() => primaryMission.UpdateObjectiveProgress(Springs, warmed, springs.Count, notify: false);

    private void OnWarmed()
    {
        warmed++;
        CountWarmed();
        if (warmed < springs.Count) return;
        primaryMission.MarkObjectiveDone(Springs);
        MissionsManager.ShowObjectiveIndicator(endPoisitonObject, primaryMission.GetCurrentObjective());
        LetMechaSpeak(ToFire);
        explained = Time.Now;
    }

    private IEnumerator<Wait> LookAfterMechas()
    {
        var mechas = new ColdMechas(springs, this);
        var isTold = false;
        var toldAt = -1; // at each spring once
        while (warmed < springs.Count)
        {
            yield return Wait.Seconds(LookAgain);
            FindSquads();
            mechas.Update(squads);
            if (Time.Now < explained + Breath) continue;
            if (mechas.IsBathFrozen)
            {
                if (toldAt == warmed) continue;
                toldAt = warmed;
                LetMechaSpeak(Crowded);
                explained = Time.Now;
            }
            else if (!isTold && mechas.IsOneStuck)
            {
                isTold = true;
                LetMechaSpeak(Frozen);
            }
        }

        isTold = false;
        var timeToRead = ReadingTime.Of(Localization.GetLocalizedString(ToFire)); // somebody may be at the fire already
        while (!AreAllAtFire(mayWalk: isTold) || IsFireFoughtOver()) // after a fight, nobody has to go back to his place first
        {
            HuntWeakest();
            if (!isTold && Time.Now >= explained + timeToRead && squads.FindAll(IsAtFire) is { Count: > 0 } there && IsFireFoughtOver())
            {
                isTold = true;
                LetMechaSpeak(NoRest, there);
            }
            yield return Wait.Seconds(LookAgain);
            FindSquads();
            mechas.Update(squads);
        }
        SitDown();
    }

    private void HuntWeakest()
    {
        var weakest = squads.Select(static squad => squad.squadSlots[0].unit).Where(static mecha => mecha is { Exists: true })
            .MinBy(static mecha => mecha!.Get<HealthBehaviour>()!.GetFactor());
        if (weakest != null) hunt.Transform.Position = weakest.Transform.Position;
    }

    /// <summary>Pilots whose mechas are lost come too.</summary>
    private bool AreAllAtFire(bool mayWalk) =>
        world!.GetSquads().Where(static squad => squad.squadFamily == SquadFamily.MECHA || squad.squadType == Pilot)
            .All(squad => (mayWalk || !squad.IsMoving()) && IsAtFire(squad));

    private bool IsAtFire(SquadBehaviour squad) =>
        Utils.IsInRange(endPoisitonObject.Transform.Position.ToVector2(), squad.Transform.Position.ToVector2(), AtFire);

    /// <summary>As long as the Gaar fight there, nobody sits down.</summary>
    private bool IsFireFoughtOver()
    {
        var fire = endPoisitonObject.Transform.Position.ToVector2();
        return world!.GetPlayerUnits(Players.PLAYER_1).Exists(native => native.IsAlive() && Vector2.Distance(native.GetPosition(), fire) < Near);
    }

    private void SitDown()
    {
        if (!SecureVictory()) return;
        foreach (var native in world!.GetPlayerUnits(Players.PLAYER_1).ToList()) native.ChangePlayer(Players.PLAYER_2);
        TransformAllPilotsIntoMechas();
        ending.SetActive(true);
    }

    private IEnumerator<Wait> CallThieves()
    {
        while (true)
        {
            yield return Wait.Seconds(LookAgain);
            if (Get<StageWaves>()!.GetAttack(SecondWarm) is not { } attack || !attack.IsAlive()) yield break;
            var lookout = HandyPlace.Find(attack.EnemiesAlive.Where(static native => VisiblityLayers.IsVisible(native.Object)).ToList());
            var view = UniqueGameObjects.GetWorldCamera()!.View;
            if (lookout == null || MathF.Abs(lookout.Transform.Position.X - view.Center.X) > view.Size.X / 2 - RoomForWords) continue;
            StageHint.Speak(lookout.Object, Thieves);
            yield break;
        }
    }

    /// <summary>Throwers come from one side. The words are on the other one, so that they don't cover anybody who has to be attacked.</summary>
    private void LetMechaSpeak([NameOf("text")] string text, List<SquadBehaviour>? speakers = null)
    {
        FindSquads();
        if (HandyPlace.Find(speakers ?? squads) is not { } squad || squad.squadSlots[0].unit is not { Exists: true } speaker) return;
        var (place, camera) = (speaker.Transform.Position.ToVector2(), UniqueGameObjects.GetWorldCamera()!);
        var throwers = world!.GetPlayerUnits(Players.PLAYER_1).FindAll(static native => VisiblityLayers.IsVisible(native.Object));
        var areAbove = throwers.Count > 0 && throwers.Average(static native => native.GetPosition().Y) > place.Y;
        if (!areAbove || camera.WorldToScreen(place).Y < RoomBelow)
        {
            StageHint.Speak(speaker, text);
            return;
        }
        var words = Localization.GetLocalizedString(text);
        var hint = ContextPopupManager.Instance.ShowContextPopup(words, inWorld: true, speaker, belowFeet, ignoreTimeScale: false, fadeIn: true);
        if (hint == null) return;
        hint.SetArrowPosition(new Vector2(0, RectTransform.Of(hint.dataSquare.Object).Height - ArrowOverlap));
        hint.SetArrowScale(new Vector3(-1, 1, 1)); // points up
        hint.HideAfter(ReadingTime.Of(words));
    }

    private void FindSquads()
    {
        squads.Clear();
        squads.AddRange(world!.GetSquads().Where(static squad => squad.squadFamily == SquadFamily.MECHA));
    }
}
