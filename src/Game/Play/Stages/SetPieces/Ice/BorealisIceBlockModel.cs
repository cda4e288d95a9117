using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>The look of a block of ice, and the sound when it breaks.</summary>
public sealed class BorealisIceBlockModel : Component, Poolable
{
    [Authored, NameOf("sound")] private string _soundName = "";
    [Authored] private Sprite _sprite = null!;
    [Authored] private Template _explosionTemplate = null!;

    private IAudiable _sound = null!;

    public void Burst()
    {
        var burst = PoolManager.Spawn(_explosionTemplate);
        if (burst != null) burst.Transform.Place(Transform.Position with { Z = 0 });
        _sound.Play(Transform);
        _sprite.Alpha = 0;
    }

    public void OnPooled() => _sprite.Alpha = 1;

    protected override void OnCreate() => _sound = new AudioHandlerSoundGroup(_soundName);
}
