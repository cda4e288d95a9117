namespace Quellmarch.Game.Tests.Heroes;

public sealed class InterruptedPowerTests : HeroTest
{
    /// <summary>After a short stun right at the beginning.</summary>
    [Theory]
    [InlineData("duzevu", 0)]
    [InlineData("spaceship", 0)]
    [InlineData("power_girl", 0)]
    [InlineData("gunslinger", 0)]
    [InlineData("mercenary", 1)]
    [InlineData("sparas", 1)]
    public void A_power_that_had_not_begun_is_still_charged(string name, int index)
    {
        var hero = Bring("heroes/" + name);
        Enemy(new Vector2(-180, 40));
        Enemy(new Vector2(60, 0)).Targetable!.unitSize = UnitSize.Small; // the ship has to turn away from it before its big gun can fire
        GameLoop.RunSeconds(1);
        Invoke(hero, index);
        GameLoop.RunSeconds(0.1);
        hero.Get<StunActionScript>()!.Stun();
        GameLoop.RunSeconds(0.3);
        hero.Get<StunActionScript>()!.RemoveStun();
        GameLoop.RunSeconds(0.5);
        var powers = new List<InvokeHeroPowerScript>();
        hero.Object.GetAll(powers);
        Assert.Equal((false, true), (powers[index].IsBeingUsed, powers[index].IsCharged));
        Assert.Empty(complaints);
    }
}
