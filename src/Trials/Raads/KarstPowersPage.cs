using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Calls each of Karst's powers without him, and fires what is left when the charges are full.</summary>
internal sealed class KarstPowersPage : TrialPage, RaadBossStage
{
    public RaadBossPowerGroupScript[] groups = [];

    public override string Title => "Karst's powers";

    public TargetableBehaviour? Rarozira
    {
        get
        {
            var her = SceneObject.FindFirst<RaadBossRaroziraScript>();
            return her == null ? null : her.Get<TargetableBehaviour>();
        }
    }

    public override IEnumerable<Trial> GetTrials()
    {
        foreach (var group in groups) yield return new Trial(group.Object.Name, Tone.Red, () => Call(group));
        foreach (var group in groups) yield return new Trial(group.Object.Name + " at once", Tone.Gold, () => group.FirePower(forced: true));
    }

    protected override void OnStart()
    {
        foreach (var group in groups) group.Init();
    }

    private void Call(RaadBossPowerGroupScript group)
    {
        var isRipe = false;
        group.StopLoading();
        group.ConfigurePowers();
        group.StartLoading(_ =>
        {
            if (isRipe || group.autoFire) return;
            isRipe = true;
            Work.Call(this, 0.1f, () => Fire(group));
        }, static _ => { });
    }

    private static void Fire(RaadBossPowerGroupScript group)
    {
        group.FirePower(forced: false);
        group.StopLoading();
    }
}
