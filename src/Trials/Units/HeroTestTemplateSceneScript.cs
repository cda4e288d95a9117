using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Heroes;

namespace Quellmarch.Developer;

/// <summary>A hero on his panel, and nobody else: a scene to begin with.</summary>
internal sealed class HeroTestTemplateSceneScript : Component
{
    public HeroSquadBehaviour heroSquad = null!;

    protected override void OnStart() => TrialHeroes.Lead(heroSquad, Utils.GetTestHeroData()!);
}
