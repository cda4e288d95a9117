using Quellmarch.Engine.Content;
using Quellmarch.Workshop.Checking;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class PowerCheckTests
{
    [Fact]
    public void Powers_that_would_do_nothing_are_found()
    {
        GameLoop.Reset();
        Assets.OpenContent(GameFolders.Content);
        var check = new PowerCheck();
        var idle = Template.Build("Idle", static _ => { });
        var powers = new InappConfigurationDataAsset { inappConfigurations = [new() { inappConfigurationKey = "power_idle", powerTemplate = idle }] };
        Assert.Contains("power_idle", Assert.Single(check.Run(powers)).ToString());

        var launcher = Template.Build("Launcher", o => o.Add<OrbitalObjectsLauncherController>().fakeObjecstTemplate = [idle]);
        Assert.Contains("BaseObject", Assert.Single(check.Run(launcher)).ToString());

        var pod = Template.Build("Pod", static o => o.Add<SquadsDropshipScript>());
        Assert.Equal(["explosionConfiguration", "duration"], check.Run(pod).Select(static problem => problem.Field));

        var mine = Template.Build("Mine", static o => o.Add<PowerReplicantMinesUnitDuplicateActionBehaviour>().duplicateAnimationClip = "replicant_mine_walk");
        Assert.Contains("needs one event", Assert.Single(check.Run(mine)).ToString());
    }
}
