using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

/// <summary>The effect that a pet comes out of or goes into.</summary>
public sealed class HeroSparasSpawnMinionEffectScript : Component
{
    [NameOf("clip")] public string notaDogSpawnClip = "";
    [NameOf("clip")] public string acidRatSpawnClip = "";
    public SpriteAnimator animator = null!;

    public enum MinionEffectType
    {
        acidRat = 1,
        notaDog = 2,
    }

    public void StartEffect(MinionEffectType type) =>
        animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(type == MinionEffectType.acidRat ? acidRatSpawnClip : notaDogSpawnClip), 0);
}
