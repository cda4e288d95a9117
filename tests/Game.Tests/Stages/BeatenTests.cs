using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class BeatenTests : SceneTest
{
    private const string Raid = "Raid";

    [Fact]
    public void An_attack_is_beaten_each_time_when_the_last_one_has_fallen()
    {
        Play("outpost");
        GameLoop.Run(2);
        var raised = 0;
        var beaten = GenericLogic.CreateTriggerEvent("Raid beaten");
        beaten.loop = true;
        beaten.EventTriggerTriggered.Add(_ => raised++);
        var trigger = beaten.Object.Add<BeatenTrigger>();
        trigger.wave = Raid;
        beaten.AddTrigger(trigger);
        GameLoop.RunSeconds(2);
        Assert.Equal(0, raised); // nobody has been sent yet

        var waves = TriggerLogic.Current!.Get<StageWaves>()!;
        for (var time = 1; time <= 2; time++)
        {
            waves.Send(Raid);
            GameLoop.RunSeconds(3);
            Assert.Equal(time - 1, raised);
            while (waves.GetAttack(Raid)!.IsAlive())
            {
                foreach (var enemy in waves.GetAttack(Raid)!.EnemiesAlive.ToList()) enemy.ForceKill();
                GameLoop.RunSeconds(1);
            }
            GameLoop.RunSeconds(2);
            Assert.Equal(time, raised);
        }
    }
}
