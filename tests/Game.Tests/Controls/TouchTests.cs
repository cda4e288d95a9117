using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Battlefield;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Controls;

public sealed class TouchTests
{
    private readonly Field field = new();
    private readonly Camera camera = new SceneObject("WorldCamera").Add<Camera>();
    private readonly List<string> heard = [];

    public TouchTests() => new SceneObject("InputManager").Add<InputManagerBehaviour>();

    [Fact]
    public void The_most_important_is_asked_first_and_can_keep_a_touch_to_itself()
    {
        AddPad("low", 1, swallows: false);
        AddPad("high", 3, swallows: false);
        AddPad("middle", 2, swallows: true);
        AddPad("off", 9, swallows: true).DisableTouch();
        Press(new Vector2(100, 100));
        Move(new Vector2(101, 100)); // a tremor of the finger
        Move(new Vector2(104, 100));
        Release();
        Assert.Equal(["high begins", "middle begins", "high moves 4", "middle moves 4", "high ends", "middle ends"], heard);
    }

    [Fact]
    public void A_drag_within_one_long_frame_still_moves()
    {
        AddPad("pad", 0, swallows: true);
        InputFeed.Press(Key.Mouse0);
        InputFeed.MovePointer(new Vector2(70, 0));
        InputFeed.Release(Key.Mouse0);
        GameLoop.Run(3);
        Assert.Equal(["pad begins", "pad moves 70", "pad ends"], heard);
    }

    [Fact]
    public void A_pause_ends_the_touch_for_everybody()
    {
        AddPad("pad", 0, swallows: true);
        Press(default);
        GameLoop.Pause(true);
        GameLoop.Pause(false);
        Move(new Vector2(50, 50));
        Release();
        Assert.Equal(["pad begins", "pad cancels"], heard);
    }

    /// <summary>The window then releases the buttons by itself.</summary>
    [Fact]
    public void A_touch_during_which_another_program_comes_to_the_front_is_canceled()
    {
        AddPad("pad", 0, swallows: true);
        Press(default);
        Screen.Focused = false;
        Release();
        Screen.Focused = true;
        GameLoop.Run(1);
        Press(default);
        Release();
        Assert.Equal(["pad begins", "pad cancels", "pad begins", "pad ends"], heard);
    }

    [Fact]
    public void A_touched_enemy_is_remembered_and_a_soldier_is_not()
    {
        var (enemy, soldier) = (AddTouchable(Players.PLAYER_1, 100), AddTouchable(Players.PLAYER_0, 200));
        var memory = new SceneObject("memory").Add<TargetEntityScript>();
        Click(soldier.Transform.Position);
        Assert.Null(memory.GetTargetedUnit());
        Click(enemy.Transform.Position + new Vector3(12, 0, 0)); // next to the sprite, within its extra area
        Assert.Same(enemy, memory.GetTargetedUnit());
        Click(enemy.Transform.Position + new Vector3(30, 0, 0));
        Assert.Same(enemy, memory.GetTargetedUnit());
    }

    [Fact]
    public void A_button_in_the_world_counts_when_the_touch_ends_on_it()
    {
        var target = new SceneObject("target");
        Template.Build("switch", o =>
        {
            var button = o.Add<GenericRectangleButtonBehaviour>();
            (button.extraArea, button.pressedColor) = (new Vector2(20, 10), Color.Black);
            AddPicture(o);
            var activator = o.Add<GenericActivatorButtonBehaviour>();
            (activator.button, activator.startDisableOnReleaseBuild) = (button, false);
            activator.targets.Add(target);
        }).Instantiate();
        var picture = SceneObject.FindFirst<GenericRectangleButtonBehaviour>()!.Get<Sprite>()!;
        foreach (var beside in (Vector3[])[new(21, 0, 0), new(0, 16, 0)]) Click(beside);
        Assert.True(target.ActiveSelf);
        Click(new Vector3(19, 14, 0));
        Assert.False(target.ActiveSelf);
        Press(camera.WorldToScreen(Vector2.Zero));
        Assert.Equal(Color.Black, picture.Color);
        Move(camera.WorldToScreen(new Vector2(60, 0)));
        Release();
        Assert.Equal((Color.White, false), (picture.Color, target.ActiveSelf));
    }

    [Fact]
    public void A_trial_area_shows_that_it_is_touched()
    {
        var picture = AddPicture(new SceneObject("area"));
        picture.Object.Add<SpriteTouchBehaviour>();
        Press(camera.WorldToScreen(new Vector2(8, 8)));
        Assert.Equal(new Color(1, 0, 0), picture.Color);
        Release();
        Assert.Equal(Color.White, picture.Color);
    }

    private static SceneObject AddTouchable(string player, float x) => Field.AddUnit(player, x, 0, fill: unit =>
    {
        var touch = unit.Object.Add<BasicSpriteTouchBehaviour>();
        touch.sprites.Add(AddPicture(unit.Object));
        touch.extraArea = new Vector2(10, 10);
    }).Object;

    /// <summary>A picture of 20 × 20.</summary>
    private static Sprite AddPicture(SceneObject o)
    {
        var area = new PixelRect(0, 0, 20, 20);
        var sheet = SpriteCollection.FromSheet("unit", Texture.FromPixels("unit", 20, 20, new byte[1600]),
            20, 20, 1, [new SheetEntry("unit", area, area, new Vector2(10), false)]);
        var sprite = o.Add<Sprite>();
        sprite.SetSprite(sheet, 0);
        return sprite;
    }

    private Pad AddPad(string name, int priority, bool swallows)
    {
        var pad = new SceneObject(name).Add<Pad>();
        (pad.touchPriority, pad.Swallows, pad.Tell) = (priority, swallows, heard.Add);
        return pad;
    }

    private void Click(Vector3 place)
    {
        Press(camera.WorldToScreen(new Vector2(place.X, place.Y)));
        Release();
    }

    private static void Press(Vector2 point)
    {
        InputFeed.MovePointer(point);
        InputFeed.Press(Key.Mouse0);
        GameLoop.Run(1);
    }

    private static void Move(Vector2 point)
    {
        InputFeed.MovePointer(point);
        GameLoop.Run(1);
    }

    private static void Release()
    {
        InputFeed.Release(Key.Mouse0);
        GameLoop.Run(2);
    }

    internal sealed class Pad : TouchBehaviour
    {
        public bool Swallows { get; set; }
        public Action<string> Tell { get; set; } = _ => { };

        public override bool BeginTouch(KelvTouch touch)
        {
            Tell(Object.Name + " begins");
            return true;
        }

        public override void MovedTouch(KelvTouch touch) => Tell($"{Object.Name} moves {touch.deltaPosition.X}");
        public override void EndTouch(KelvTouch touch) => Tell(Object.Name + (touch.canceled ? " cancels" : " ends"));
        public override bool SwallowTouches() => Swallows;
    }
}
