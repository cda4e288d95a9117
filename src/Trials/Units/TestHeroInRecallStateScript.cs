using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Heroes;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>A hero who was called home before the battle began. His panel can deploy him.</summary>
internal sealed class TestHeroInRecallStateScript : Component
{
    [NameOf("object")] private const string Squad = "ArmyHeroSquad";

    public HeroSquadBehaviour heroSquad = null!;

    protected override void OnStart()
    {
        heroSquad = SceneObject.Find(Squad)!.Get<HeroSquadBehaviour>()!;
        TrialHeroes.Lead(heroSquad, Utils.GetTestHeroData()!);
        heroSquad.RecallState();
        heroSquad.GetHeroUnit()!.GetInChildren<Sprite>(includeInactive: true)!.Alpha = 0;
    }
}
