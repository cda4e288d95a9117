using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>The look and the sounds of a house of the Gaar.</summary>
public sealed class GaarHouseStructureModel : Component
{
    [Authored] private SpriteAnimator _animator = null!;
    [Authored] private Sprite2dCachedAnimationClip _idleClip = new();
    [Authored] private Sprite2dCachedAnimationClip _deathClip = new();

    [Carries(typeof(StructureExplosionScript))] public Template? explosionTemplate;
    [NameOf("sound")] public string explosionSoundName = "";

    private IAudiable explosionSound = new NullAudiable();

    public void Explode(UnitSize size)
    {
        StructureExplosionScript.Spawn(explosionTemplate, Transform.Position, size);
        _animator.Play(_deathClip);
        explosionSound.Play(Transform);
    }

    protected override void OnCreate() => explosionSound = new AudioHandlerSoundGroup(explosionSoundName);

    protected override void OnStart() => _animator.Play(_idleClip);
}
