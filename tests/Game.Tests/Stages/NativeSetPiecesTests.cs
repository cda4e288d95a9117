using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Stages;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>What the Gaar and the snow have left lying about, in the scene where each has its buttons.</summary>
public sealed class NativeSetPiecesTests : SceneTest
{
    [Theory, InlineData(1, 1), InlineData(3, 2), InlineData(4, 3), InlineData(5, 3)]
    public void A_king_blows_his_horn_as_often_as_its_counter_says(int loops, int blows)
    {
        Play("borealis");
        GameLoop.RunSeconds(0.1);
        var horn = GameObjectExtensions.Find<KingsHornScript>("King")!;
        horn.hornLoops = loops;
        var (heard, lowered) = (0, false);
        horn.kingSpriteAnimator.Completed.Add((_, clip) => heard += clip == horn.kingSpriteHornAnimation.AnimationClip ? 1 : 0);
        horn.EventHornBlown.Add(() => lowered = true);
        horn.PrepareKingForHorn();
        horn.BlowHorn();
        GameLoop.RunSeconds(12);
        Assert.Equal(blows, heard);
        Assert.True(lowered && horn.kingSprite.FlipX);
        Assert.Empty(complaints);
    }
}
