using Quellmarch.Heroes;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>The gunslinger, controlled from the hero's panel.</summary>
internal sealed class GunslingerTestSceneScript : BaseTestSceneScript
{
    public HeroSquadBehaviour squad = null!;

    protected override void OnStart()
    {
        base.OnStart();
        TrialHeroes.Lead(squad, Utils.GetHeroConfiguration("hero_gunslinger")!);
    }
}
