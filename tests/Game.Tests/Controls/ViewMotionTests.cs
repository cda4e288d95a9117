namespace Quellmarch.Game.Tests.Controls;

public sealed class ViewMotionTests
{
    private const int Looks = 12; // per second; every frame rate below has a frame at each of these moments

    [Fact]
    public void The_view_is_at_the_same_place_at_any_frame_rate()
    {
        var slow = Play(60);
        foreach (var rate in (int[])[144, 240])
            foreach (var (a, b) in slow.Zip(Play(rate)))
            {
                Assert.Equal(a.X, b.X, 2f);
                Assert.Equal(a.Y, b.Y, 2f);
                Assert.Equal(a.Z, b.Z, 0.002f);
            }
    }

    [Theory]
    [InlineData(60)]
    [InlineData(144)]
    public void It_starts_in_the_first_frame_and_rests_within_a_fifth_of_a_second(int rate)
    {
        var motion = new ViewMotion();
        Assert.Equal(motion.MaxSpeed / rate, motion.Move(Vector2.UnitX, default, 1f / rate).X, 0.01f);
        for (var i = 0; i < rate / 5; i++) motion.Move(default, default, 1f / rate);
        Assert.False(motion.IsMoving);
    }

    [Fact]
    public void A_speed_of_0_also_stops_a_view_that_still_moves()
    {
        var motion = new ViewMotion();
        motion.Move(Vector2.UnitX, default, 0.1f);
        motion.MaxSpeed = 0;
        Assert.Equal((Vector2.Zero, false), (motion.Move(Vector2.UnitX, default, 0.1f), motion.IsMoving));
    }

    [Fact]
    public void Small_steps_of_a_touchpad_leave_zoom_1_and_it_settles_there_when_the_wheel_rests()
    {
        var motion = new ViewMotion();
        float zoom = 1;
        for (var i = 0; i < 10; i++) Turn(0.02f, 5);
        Assert.InRange(zoom, 1.02f, 1.04f);
        Turn(0, 40);
        Assert.Equal(1, zoom);

        void Turn(float notches, int frames)
        {
            for (var i = 0; i < frames; i++) zoom = motion.Zoom(zoom, i == 0 ? notches : 0, 1f / 60, 0.7f, 1.3f);
        }
    }

    /// <summary>Place and zoom at each of these moments, for a key, an edge, a throw and two notches of the wheel.</summary>
    private static List<Vector3> Play(int rate)
    {
        var motion = new ViewMotion();
        var (place, zoom, seen) = (Vector2.Zero, 1f, new List<Vector3>());
        for (var frame = 0; frame < rate * 3; frame++)
        {
            var (seconds, look) = (1f / rate, frame * Looks / rate);
            var begins = frame * Looks % rate == 0;
            if (begins) seen.Add(new Vector3(place, zoom));

            if (look is >= 20 and < 23)
            {
                var way = new Vector2(1500, -600) * seconds;
                motion.Drag(way, seconds);
                place += way;
                continue;
            }

            if (look == 23 && begins) motion.LetGo();
            var keys = look is >= 1 and < 7 ? new Vector2(1, 0) : default;
            var edges = look is >= 10 and < 16 ? new Vector2(-1, 1) : default;
            place += motion.Move(keys, edges, seconds);
            zoom = motion.Zoom(zoom, begins && look is 28 or 29 ? -1 : 0, seconds, 0.7f, 1.3f);
        }
        return seen;
    }
}
