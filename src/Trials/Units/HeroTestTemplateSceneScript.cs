using Quellmarch.Heroes;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Only a hero and his panel, as a starting point for new scenes.</summary>
internal sealed class HeroTestTemplateSceneScript : Component
{
    public HeroSquadBehaviour heroSquad = null!;

    protected override void OnStart() => TrialHeroes.Lead(heroSquad, Utils.GetTestHeroData()!);
}
