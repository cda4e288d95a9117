using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>A fire of the Gaar. It burns while the player holds it.</summary>
[Requires(typeof(CapturableScript))]
[Requires(typeof(ConsoleMark))]
public sealed class SignalFire : Component
{
    [NameOf("clip")] private const string Burning = "gaar_fire_bowl_idle", Cold = "gaar_fire_bowl_cold";
    [NameOf("sound")] private const string Lit = "FireIsLitSound", PutOut = "FireIsOutSound";

    public FixedUnitVisionScript sight = null!;

    private CapturableScript wood = null!;

    public bool IsBurning { get; private set; }

    /// <summary>Whether it still matters who holds it. Before and after that, it stays as it is.</summary>
    public bool IsNeeded
    {
        get => wood.Enabled;
        set
        {
            if (!value) wood.GiveTo(wood.currentPlayer); // nobody goes on with what they have begun
            wood.Enabled = Get<ConsoleMark>()!.Enabled = value;
        }
    }

    protected override void OnCreate()
    {
        sight.Enabled = false;
        wood = Get<CapturableScript>()!;
        wood.EventOnCaptured.Add(_ => ShowOwner());
    }

    private void ShowOwner()
    {
        if (wood.currentPlayer == Players.PLAYER_0 == IsBurning) return;
        sight.Enabled = IsBurning = !IsBurning;
        Get<SpriteAnimator>()!.Play(SpriteCache.Instance.GetAnimation(IsBurning ? Burning : Cold));
        new AudioHandlerSoundGroup(IsBurning ? Lit : PutOut).Play(Transform);
    }
}
