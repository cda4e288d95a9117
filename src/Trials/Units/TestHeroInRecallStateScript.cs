using Quellmarch.Engine.Sprites;
using Quellmarch.Heroes;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>A hero who was called home before the battle began. His panel can deploy him.</summary>
internal sealed class TestHeroInRecallStateScript : Component
{
    public HeroSquadBehaviour heroSquad = null!;

    protected override void OnStart()
    {
        TrialHeroes.Lead(heroSquad, Utils.GetTestHeroData()!);
        heroSquad.RecallState();
        heroSquad.GetHeroUnit()!.GetInChildren<Sprite>(includeInactive: true)!.Alpha = 0;
    }
}
