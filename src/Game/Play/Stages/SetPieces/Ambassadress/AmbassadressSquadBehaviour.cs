using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>The player leads her like a hero. When she is badly hurt, she answers orders with a different voice line.</summary>
public sealed class AmbassadressSquadBehaviour : HeroSquadBehaviour
{
    private const float BadlyHurt = 0.5f;

    [NameOf("sound")] public string moveDyingTauntSoundName = "";

    private IAudiable moveDyingTauntSound = new NullAudiable();

    public override void Init()
    {
        base.Init();
        moveDyingTauntSound = new AudioHandlerSoundGroup(moveDyingTauntSoundName);
    }

    public override void PlayMoveTauntSound()
    {
        var she = GetHeroUnit();
        var health = she == null ? null : she.Get<HealthBehaviour>();
        if (health != null && health.GetFactor() <= BadlyHurt) moveDyingTauntSound.Play(Transform);
        else base.PlayMoveTauntSound();
    }
}
