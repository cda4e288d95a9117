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
