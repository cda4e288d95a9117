using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Squads;

/// <summary>Taps that reach the squad itself and not one of its members.</summary>
public sealed class SquadSelectionTests
{
    private readonly GameBackgroundTouchBehaviour holder;
    private readonly SquadBehaviour first, second;

    public SquadSelectionTests()
    {
        _ = new Field();
        holder = new SceneObject(UniqueGameObjects.GAME_BACKGROUND_TOUCH_TAG).Add<GameBackgroundTouchBehaviour>();
        (first, second) = (AddSquad(), AddSquad());
    }

    [Fact]
    public void A_tap_selects_the_next_one_lets_go_and_only_one_squad_is_selected()
    {
        Assert.True(Tap(first));
        Assert.Equal((true, first.Object), (first.isSelected, holder.Selected));
        Assert.True(Tap(second));
        Assert.Equal((false, true), (first.isSelected, second.isSelected));
        Tap(second);
        Assert.Equal((false, null), (second.isSelected, holder.Selected));
    }

    [Fact]
    public void A_selected_squad_can_refuse_others_and_an_unselectable_one_hears_no_tap()
    {
        Tap(first);
        first.Get<SquadSelectScript>()!.canSelectOtherSquadsWhenTouch = false;
        Assert.False(Tap(second));
        Assert.Equal(first.Object, holder.Selected);

        first.SetSelectable(false);
        Assert.Equal((false, false), (first.isSelected, Tap(first)));
        first.SetSelectable(true);
        Assert.True(first.CanBeTouched());
    }

    private static bool Tap(SquadBehaviour squad)
    {
        var script = squad.Get<SquadSelectScript>()!;
        if (!script.BeginTouch(new KelvTouch())) return false;
        script.EndTouch(new KelvTouch());
        return true;
    }

    private static SquadBehaviour AddSquad()
    {
        var squad = Template.Build("squad", o =>
        {
            o.Add<SquadBehaviour>().unit = Field.UnitTemplate(Players.PLAYER_0, fill: t => t.Object.Add<SquadMemberBehaviour>());
            o.Add<SquadSelectScript>();
        }).Instantiate().Get<SquadBehaviour>()!;
        squad.SpawnUnits();
        return squad;
    }
}
