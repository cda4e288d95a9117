using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Adds the crew's last words to the tank's death.</summary>
public sealed class HeroTankDeathBehaviour : HeroStructureAnimationDeathHandlerBehaviour
{
    [NameOf("sound")] public string soundTauntName = "";

    private IAudiable soundTaunt = new NullAudiable();

    protected override void OnCreate()
    {
        base.OnCreate();
        soundTaunt = new AudioHandlerSoundGroup(soundTauntName);
    }

    protected override void PlayDeathSound()
    {
        base.PlayDeathSound();
        soundTaunt.Play(Transform);
    }
}
