using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sound;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>Three mechas between ice and warm water.</summary>
public sealed class Minigame18Tests : SceneTest
{
    private const string Ice = ModifierIdentifiers.GaarIceThrowerStunModifier;

    [Fact]
    public void Nobody_warms_up_in_ice_until_somebody_comes()
    {
        Play("Minigame18");
        GameLoop.RunSeconds(1);
        var spring = SceneObject.Find("WarmPlace1")!.Get<CapturableScript>()!;
        var mechas = UniqueGameObjects.GetWorld()!.GetSquads();
        var bather = PlaceAt(mechas[0], spring.Transform.Position);
        GameLoop.RunSeconds(2);
        Assert.True(spring.GetCurrentCapture() > 0);

        Freeze(bather);
        GameLoop.RunSeconds(1);
        var warmth = spring.GetCurrentCapture();
        GameLoop.RunSeconds(2);
        Assert.Equal(warmth, spring.GetCurrentCapture());

        PlaceAt(mechas[1], spring.Transform.Position + new Vector3(60, 0, 0));
        GameLoop.RunSeconds(2);
        Assert.True(spring.GetCurrentCapture() > warmth);

        Freeze(bather);
        GameLoop.RunSeconds(0.1);
        Assert.False(IsFrozen(bather)); // it is still warm
    }

    [Fact]
    public void One_stone_freezes_everybody_who_bathes()
    {
        Play("Minigame18");
        GameLoop.RunSeconds(1);
        var spring = SceneObject.Find("WarmPlace1")!.Get<CapturableScript>()!;
        var mechas = UniqueGameObjects.GetWorld()!.GetSquads();
        var hit = PlaceAt(mechas[0], spring.Transform.Position);
        var other = PlaceAt(mechas[1], spring.Transform.Position + new Vector3(60, 0, 0));
        GameLoop.RunSeconds(2);
        Freeze(hit);
        GameLoop.RunSeconds(1);
        Assert.True(IsFrozen(other));
        var warmth = spring.GetCurrentCapture();
        GameLoop.RunSeconds(1);
        Assert.Equal(warmth, spring.GetCurrentCapture());
    }

    [Fact]
    public void Whoever_was_frozen_on_the_way_goes_on_when_somebody_has_helped()
    {
        Play("Minigame18");
        GameLoop.RunSeconds(1);
        var mecha = UniqueGameObjects.GetWorld()!.GetSquads()[1]; // the others stand beside it
        var goal = new Vector2(-900, -600);
        mecha.ChangeSquadPosition(goal, showFeedback: false);
        GameLoop.RunSeconds(1.3);
        Freeze(mecha.squadSlots[0].unit!);
        Assert.True(WaitFor(15, () => Vector2.Distance(goal, mecha.Transform.Position.ToVector2()) < 20));
    }

    [Fact]
    public void The_first_at_the_fire_says_why_nobody_sits_down_and_after_the_fight_nobody_waits()
    {
        Play("Minigame18");
        GameLoop.RunSeconds(1);
        foreach (var spring in (string[])["WarmPlace1", "WarmPlace2", "WarmPlace3"]) SceneObject.Find(spring)!.Get<CapturableScript>()!.CaptureForSoldiers();
        GameLoop.RunSeconds(20); // until those words have been read
        var (world, fire) = (UniqueGameObjects.GetWorld()!, SceneObject.Find("EndPosition")!.Transform.Position);
        var mechas = world.GetSquads();
        foreach (var mecha in mechas) mecha.squadSlots[0].unit!.Get<HealthBehaviour>()!.invulnerable = true;
        var first = PlaceAt(mechas[0], fire);
        var words = Localization.GetLocalizedString("MINIGAME_18_NO_REST");
        Assert.True(WaitFor(2, () =>
            SceneObject.FindFirst<ContextPopupTextScript>() is { } hint && hint.IsShownAt(first) && hint.description.GetText().Text == words));

        PlaceAt(mechas[1], fire + new Vector3(60, 0, 0));
        PlaceAt(mechas[2], fire - new Vector3(60, 0, 0));
        GameLoop.RunSeconds(12); // until all of them are out
        var director = (TriggerLogicMinigame18)TriggerLogic.Current!;
        Assert.False(director.HasWon);
        foreach (var native in world.GetPlayerUnits(Players.PLAYER_1).ToList())
            if (native.targetType == TargetType.Unit) native.health!.Kill();
        mechas[2].ChangeSquadPosition(fire.ToVector2() + new Vector2(150, 0), showFeedback: false);
        GameLoop.RunSeconds(1);
        Assert.True(director.HasWon);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Whoever_begins_with_another_spring_has_set_out_too()
    {
        Play("Minigame18");
        GameLoop.RunSeconds(1);
        var search = SceneObject.Find("Still at the start")!.Get<TriggerWithActions>()!;
        Assert.True(search.Enabled);
        foreach (var mecha in UniqueGameObjects.GetWorld()!.GetSquads()) PlaceAt(mecha, SceneObject.Find("WarmPlace2")!.Transform.Position);
        GameLoop.RunSeconds(1);
        Assert.False(search.Enabled);
    }

    [Theory]
    [InlineData("powers/mortar_brother")]
    [InlineData("army/pilot")] // his mecha has fallen
    public void Whoever_has_no_engine_cannot_warm_it(string who)
    {
        Play("Minigame18");
        GameLoop.RunSeconds(1);
        var spring = SceneObject.Find("WarmPlace3")!;
        Assets.LoadTemplate(who)!.Instantiate().Transform.Place(spring.Transform.Position);
        GameLoop.RunSeconds(3);
        Assert.Equal(0, spring.Get<CapturableScript>()!.GetCurrentCapture());
    }

    [Fact]
    public void Whoever_begins_with_the_last_spring_keeps_the_song_of_the_last_fight()
    {
        Play("Minigame18");
        GameLoop.RunSeconds(1);
        var mecha = UniqueGameObjects.GetWorld()!.GetSquads()[0];
        foreach (var spring in (string[])["WarmPlace3", "WarmPlace1"])
        {
            PlaceAt(mecha, SceneObject.Find(spring)!.Transform.Position);
            GameLoop.RunSeconds(8); // the sound between two songs comes first
            Assert.Equal("HighCombat2Raads", Music.CurrentSong);
        }
    }

    private static SceneObject PlaceAt(SquadBehaviour squad, Vector3 place)
    {
        var mecha = squad.squadSlots[0].unit!;
        squad.Transform.Place(place);
        mecha.Transform.Place(place);
        squad.ChangeSquadPosition(place.ToVector2(), showFeedback: false);
        return mecha;
    }

    private static bool IsFrozen(SceneObject mecha) => mecha.Get<ModifiersBehaviour>()!.GetModifier(Ice) != null;

    private static void Freeze(SceneObject mecha) => ModifierUtils.AddModifier<BaseStunModifier>(mecha, Ice, static ice => ice.Configure(null, 20));
}
