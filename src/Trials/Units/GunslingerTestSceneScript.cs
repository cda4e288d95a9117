using Quellmarch.Foundation;
using Quellmarch.Heroes;

namespace Quellmarch.Developer;

/// <summary>The gunslinger on the hero's panel, from which he is led.</summary>
internal sealed class GunslingerTestSceneScript : BaseTestSceneScript
{
    public HeroSquadBehaviour squad = null!;

    protected override void OnStart()
    {
        base.OnStart();
        TrialHeroes.Lead(squad, Utils.GetHeroConfiguration("hero_gunslinger")!);
    }
}
