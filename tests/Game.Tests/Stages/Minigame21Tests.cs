using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>A stone hand in the ice.</summary>
public sealed class Minigame21Tests : SceneTest
{
    /// <summary>The last enemy of an attack can fall a moment later.</summary>
    [Fact]
    public void A_hand_that_has_fallen_does_not_open()
    {
        Play("Minigame21");
        GameLoop.RunSeconds(2);
        var hand = GameObjectExtensions.Find<HealthBehaviour>("SpecialHand")!;
        hand.Kill();
        GameLoop.Run(3);
        SceneObject.Find("It opens")!.Get<TriggerEvent>()!.RaiseTriggerEvent();
        GameLoop.Run(3);
        Assert.False(hand.IsAlive());
    }
}
