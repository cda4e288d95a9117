using Quellmarch.Engine.Drawing;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>Independent parts of the HUD.</summary>
public sealed class HudPartsTests
{
    private readonly Camera camera;

    public HudPartsTests()
    {
        GameLoop.Reset();
        Screen.Resize(1024, 768);
        camera = new SceneObject(UniqueGameObjects.WORLD_CAMERA_ID).Add<Camera>();
    }

    [Fact]
    public void What_would_be_off_the_screen_stays_at_its_edge()
    {
        var sign = new SceneObject("Sign");
        sign.Transform.Place(new Vector3(1500, 100, 0));
        sign.Add<ButtonTruncateToWindowBehaviour>();
        GameLoop.Run(2);
        Assert.Equal(new Vector3(512 - 20, 100, 0), sign.Transform.Position);
        camera.Transform.Place(new Vector3(1400, 600, 0));
        GameLoop.Run(2);
        Assert.Equal(new Vector3(1500, 600 - 384 + 20, 0), sign.Transform.Position);
    }

    [Fact]
    public void A_menu_at_the_lower_edge_follows_the_view_on_whole_units()
    {
        var menu = new SceneObject("Menu").Add<BottomMenuBehaviour>();
        menu.buttonTemplate = Template.Build("Button", static o => o.Add<MenuButtonBehaviour>());
        (menu.cameraName, menu.offset) = (UniqueGameObjects.WORLD_CAMERA_ID, 90.5f);
        menu.AddButton(new SceneObject("Action").Add<QuickMenuActionBehaviourAdapter>());
        menu.Object.SetActive(false);
        menu.ShowQuickMenu();
        camera.Transform.Place(new Vector3(0, 40.2f, 0));
        GameLoop.RunSeconds(0.3);
        Assert.Equal((-253, true), (menu.Transform.Position.Y, menu.IsShowing()));
        menu.HideQuickMenu();
        GameLoop.RunSeconds(0.1);
        Assert.False(menu.Object.ActiveSelf);
    }

    [Fact]
    public void A_tapped_button_takes_the_next_tap_until_something_else_is_selected()
    {
        var holder = new SceneObject(UniqueGameObjects.GAME_BACKGROUND_TOUCH_TAG).Add<GameBackgroundTouchBehaviour>();
        var screen = new SceneObject("Screen").Add<ScreenTouchBehaviour>();
        var button = new SceneObject("Button") { Layer = Layers.Gui }.Add<Aim>();
        button.EndTouch(new KelvTouch());
        Assert.Equal((true, true, false), (button.IsArmed(), holder.IsSelectedObject(button.Object), holder.CanSelect(screen.Object)));
        screen.screenTouchEventHandler.Raise(new Vector2(3, 4), new KelvTouch());
        Assert.Equal(new Vector2(3, 4), button.Aimed);

        button.EndTouch(new KelvTouch());
        Assert.Equal((false, true, 0), (button.IsArmed(), holder.Selected == null, screen.screenTouchEventHandler.Count));
        button.EndTouch(new KelvTouch());
        holder.SetSelected(screen.Object);
        Assert.Equal((false, true, 0), (button.IsArmed(), holder.IsSelectedObject(screen.Object), screen.screenTouchEventHandler.Count));
        button.EndTouch(new KelvTouch());
        button.Object.SetActive(false); // otherwise nothing else could be selected anymore
        Assert.True(holder.CanSelect(screen.Object));
    }

    internal sealed class Aim : ButtonPowerPortraitBehaviour
    {
        public Vector2 Aimed { get; private set; }

        protected override void HandleScreenTouchEventHandler(Vector2 position, KelvTouch touch) => Aimed = position;
    }
}
