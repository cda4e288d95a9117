using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Squads;

public sealed class SquadShadeTests : SceneTest
{
    [Fact]
    public void Squads_of_the_same_kind_differ()
    {
        Play("command");
        GameLoop.Run(2);
        var (first, second, third, snipers) = (Deploy("ArmyMarine"), Deploy("ArmyMarine"), Deploy("ArmyMarine"), Deploy("ArmySniper"));
        Assert.Equal([null, Effect.Pale, Effect.Deep, null], [LookOf(first), LookOf(second), LookOf(third), LookOf(snipers)]);

        second.DismissSquad(playSound: false);
        GameLoop.Run(2);
        Assert.Equal(Effect.Pale, LookOf(Deploy("ArmyMarine")));
        Assert.Equal([null, null], [LookOf(Deploy("ArmyMarine")), LookOf(Deploy("ArmyGunner"))]);
    }

    [Fact]
    public void A_hit_leaves_the_shade()
    {
        Play("command");
        GameLoop.Run(2);
        Deploy("ArmyMarine");
        var squad = Deploy("ArmyMarine");
        squad.GetSquadUnit(0)!.Get<HealthBehaviour>()!.doDamage(new DamageData { damage = 1 });
        Assert.Equal(Effect.Hue, LookOf(squad));
        GameLoop.RunSeconds(0.5);
        Assert.Equal(Effect.Pale, LookOf(squad));
    }

    private static SquadBehaviour Deploy(string kind)
    {
        var squad = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).SpawnSquad(Vector2.Zero, Assets.LoadTemplate($"squads/{kind}Squad")!,
            Vector2.Zero, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        GameLoop.Run(2);
        return squad;
    }

    private static Effect? LookOf(SquadBehaviour squad) => squad.GetSquadUnit(0)!.Child("Model")!.Get<Sprite>()!.Material?.Effect;
}
