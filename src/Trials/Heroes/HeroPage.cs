using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Interface;
using Quellmarch.Heroes;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Selects the hero, and triggers what otherwise only enemies and time can do to him.</summary>
internal sealed class HeroPage : TrialPage
{
    private const float StunSeconds = 2;

    /// <summary>The first hero.</summary>
    public string hero = HeroesConstants.HeroMarineKey;

    /// <summary>Other heroes that aren't in the hero room.</summary>
    public List<string> guests = [];

    public override string Title => "Hero";

    private static ArmyPlayerController Player => (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;

    private static SceneObject Hero => Player.GetMainHeroSquad()!.GetHeroUnit()!;

    public override IEnumerable<Trial> GetTrials()
    {
        foreach (var key in GameManager.GetInstance().GetHeroesManager().GetHeroes().Concat(guests))
            if (Utils.GetHeroConfiguration(key)?.heroTemplate != null)
                yield return new Trial(Utils.ConvertHeroKeyToName(key)[4..], key == hero ? Tone.Green : Tone.Grey, () => Choose(key));
        yield return new Trial("Recharge", Tone.Gold, RechargePowers);
        yield return new Trial("Stun him", Tone.Red, Stun);
        yield return new Trial("Hurt him", Tone.Red, static () => Hero.GetHealthComponent()!.SetFactor(0.3f));
        yield return new Trial("Kill him", Tone.Red, static () => Hero.GetHealthComponent()!.Kill());
        yield return new Trial("Back at once", Tone.Gold, static () => Hero.Get<RespawnActionScript>()!.FillRespawn());
        yield return new Trial("Recall", Tone.Gold, static () => Player.GetMainHeroSquad()!.Recall());
    }

    /// <summary>The new hero appears where the previous one was.</summary>
    public void Choose(string key)
    {
        hero = key;
        var place = Transform.Position.ToVector2();
        if (Player.GetMainHeroSquad() is { Exists: true } former)
        {
            if (former.Object.ActiveSelf) place = former.Transform.Position.ToVector2();
            former.StopHeroPowers();
            if (former.GetHeroUnit() is { Exists: true } unit) PoolManager.ReturnToPoolOrDestroy(unit);
            PoolManager.ReturnToPoolOrDestroy(former.Object);
        }
        Get<SkillsPage>()?.Teach(key); // not every scene has this page
        GenericLogic.SpawnSquadHero(place, key);
    }

    protected override void OnStart() => Choose(hero);

    private static void Stun()
    {
        var stun = Hero.Get<StunActionScript>()!;
        stun.Stun();
        Work.Call(stun, StunSeconds, stun.RemoveStun);
    }

    private static void RechargePowers()
    {
        var powers = new List<HeroPowerBehaviour>();
        Hero.GetAllInChildren(powers, includeInactive: true);
        foreach (var power in powers) power.Recharge();
    }
}
