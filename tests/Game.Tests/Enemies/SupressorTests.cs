/*
 * Checks a machine that digs itself in, aims at a soldier for seconds and then fires one heavy
 * shot, and that gets up again when nobody is left. Each test sets up soldiers and machines around
 * the inherited place, runs the game loop for set times and reads the installer, the movement and
 * the sights. Shown ignores inactive objects, so sights lying in the pool do not count.
 * AssertWalks describes the state on its feet that the machine must return to after waiting, a
 * stun or a new life.
 */
using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Enemies;

/// <summary>The machines' sniper, with its real template and settings.</summary>
public sealed class SupressorTests() : HeroTest("wrecks")
{
    /// <summary>
    /// By this time the machine must be installed; the tests add one second to reach a moment when
    /// it is surely aiming.
    /// </summary>
    private const float Dug = 1.9f; // counted from its first search

    [Fact]
    public void It_digs_itself_in_aims_for_seven_seconds_and_kills()
    {
        var (victim, supressor) = (Soldier(new Vector2(200, 30)), Bring(Vector2.Zero));
        GameLoop.RunSeconds(Dug);
        Assert.True(Installer(supressor).IsInstalled);
        Assert.False(supressor.Get<NavMovementBehaviour>()!.CanMove);
        GameLoop.RunSeconds(1);
        var sight = Assert.Single(Shown<ArmySniperSightScript>());
        // The sight has to sit on the soldier, within one unit along X, and not on the machine at
        // the origin.
        Assert.Equal(victim.Transform.Position.X, sight.Transform.Position.X, 1f);
        Assert.Single(Shown<PeripheralSupressorLaserSightScript>());
        Assert.True(supressor.GetInChildren<FixedUnitVisionScript>()!.visionRange > 60);
        // This brings the time to 7.7 seconds, when the soldier must still be unhurt; at 9.7 the
        // shot has fallen and its sight is gone.
        GameLoop.RunSeconds(4.8);
        Assert.Equal(victim.initHealth, victim.currentHealth);
        GameLoop.RunSeconds(2);
        Assert.True(victim.currentHealth <= victim.initHealth - 5000);
        Assert.Empty(Shown<ArmySniperSightScript>());
        Assert.Empty(complaints);
    }

    [Fact]
    public void Two_of_them_never_aim_at_the_same_soldier()
    {
        Soldier(new Vector2(150, 0));
        SceneObject first = Bring(Vector2.Zero), second = Bring(new Vector2(0, 60));
        // For 20 seconds, sampled each half second, two machines share a single soldier, so a
        // second sight at any sample means both aim at him.
        for (var i = 0; i < 40; i++)
        {
            GameLoop.RunSeconds(0.5);
            Assert.InRange(Shown<ArmySniperSightScript>().Count, 0, 1);
        }
        Soldier(new Vector2(150, 60));
        var seen = 0;
        for (var i = 0; i < 30; i++)
        {
            GameLoop.RunSeconds(0.5);
            var sights = Shown<ArmySniperSightScript>();
            if (sights.Count < 2) continue;
            seen++;
            // The soldiers stand 60 apart in Y, so sights at different heights are on different
            // soldiers.
            Assert.NotEqual(sights[0].Transform.Position.Y, sights[1].Transform.Position.Y);
        }
        // The comparison above runs only when two sights are visible; at least five such samples
        // make sure it was really tested.
        Assert.True(seen > 4);
        Assert.True(Installer(first).IsInstalled && Installer(second).IsInstalled);
    }

    [Fact]
    public void Without_anybody_left_it_waits_five_seconds_and_walks_on()
    {
        var (victim, supressor) = (Soldier(new Vector2(200, 0)), Bring(Vector2.Zero));
        GameLoop.RunSeconds(Dug + 1);
        victim.Object.Destroy();
        // With a wait of five seconds it is still dug in after 4.5, and after 7 it has also had
        // time to get up.
        GameLoop.RunSeconds(4.5);
        Assert.True(Installer(supressor).IsInstalled);
        GameLoop.RunSeconds(2.5);
        AssertWalks(supressor);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(0.8)] // while it digs
    [InlineData(Dug + 1)]
    public void A_stun_breaks_off_what_it_does_and_leaves_nothing_behind(double after)
    {
        var (victim, supressor) = (Soldier(new Vector2(200, 0)), Bring(Vector2.Zero));
        GameLoop.RunSeconds(after);
        // At 0.8 seconds this is false and at 2.9 it is true; the stun must keep whichever it was.
        var wasInstalled = Installer(supressor).IsInstalled;
        var stun = supressor.Get<StunActionScript>()!;
        stun.Stun();
        GameLoop.RunSeconds(1);
        Assert.Equal(wasInstalled, Installer(supressor).IsInstalled);
        Assert.Empty(Shown<ArmySniperSightScript>());
        stun.RemoveStun();
        // Three seconds cover a whole new digging in of up to 1.9 seconds and the start of aiming,
        // so the case stunned while digging gets there too.
        GameLoop.RunSeconds(3);
        Assert.True(Installer(supressor).IsInstalled);
        Assert.Single(Shown<ArmySniperSightScript>());
        victim.Object.Destroy();
        GameLoop.RunSeconds(8);
        AssertWalks(supressor);
    }

    [Fact]
    public void Its_next_life_begins_on_its_feet()
    {
        Soldier(new Vector2(200, 0));
        var supressor = Bring(Vector2.Zero);
        GameLoop.RunSeconds(Dug + 1);
        // It is recalled while installed and aiming, the state that leaves the most to clean up.
        PoolManager.ReturnToPoolOrDestroy(supressor);
        GameLoop.Run(3);
        Assert.Empty(Shown<ArmySniperSightScript>());
        Assert.Empty(Shown<PeripheralSupressorLaserSightScript>());
        Assert.Equal(supressor, Bring(new Vector2(-300, 0)));
        // No time has passed since the spawn, so the reset must be complete as soon as the pool
        // hands it out.
        AssertWalks(supressor);
        GameLoop.RunSeconds(Dug + 1);
        Assert.Single(Shown<ArmySniperSightScript>());
        Assert.Empty(complaints);
    }

    private static void AssertWalks(SceneObject supressor)
    {
        Assert.False(Installer(supressor).IsInstalled);
        Assert.False(supressor.Child("Hatch")!.ActiveSelf);
        var movement = supressor.Get<NavMovementBehaviour>()!;
        Assert.True(movement.CanMove);
        Assert.True(supressor.Get<IdleBehaviour>()!.Enabled);
        // Reads back false only if no surplus release is left over from digging in or a stun; it
        // is then set to true again so that the machine can carry on in the test.
        movement.CanMove = false; // one lock is enough to hold it
        Assert.False(movement.CanMove);
        movement.CanMove = true;
    }

    private static PeripheralSupressorInstallerScript Installer(SceneObject supressor) => supressor.Get<PeripheralSupressorInstallerScript>()!;

    /// <summary>
    /// Returns a fresh list, so a test can index and count it while the scene changes.
    /// </summary>
    private static List<T> Shown<T>() where T : Component => All<T>().FindAll(static c => c.Object.ActiveInScene);

    /// <summary>
    /// Runs no time itself, so the seconds in a test count from this call.
    /// </summary>
    private SceneObject Bring(Vector2 from)
    {
        var supressor = PoolManager.Spawn(Assets.LoadTemplate("peripheral/supressor")!)!;
        supressor.Transform.Place((place + from).ToVector3());
        return supressor;
    }

    private HealthBehaviour Soldier(Vector2 from) => Enemy(from, "army/recruit");
}
