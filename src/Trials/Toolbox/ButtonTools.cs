using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Text;
using Quellmarch.Hud;
using Quellmarch.Toolbox;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>The tools for buttons and signs among the sprites. Most of them are tapped as if by a finger, at the plus signs.</summary>
internal sealed class ButtonTools : ToolShow
{
    private const string Rock = "debris_rock_0003", Metal = "debris_metal_0001", Disc = "quickmenu_deploy_0034";

    private static Camera View => UniqueGameObjects.GetWorldCamera()!;

    protected override void SetUp()
    {
        SetUpAreas();
        SetUpButtons();
        SetUpPlaces();
        SetUpSigns();
        SetUpSelection();
    }

    private void SetUpAreas()
    {
        Area<BoundsBasicSpriteTouchBehaviour>(new Vector2(25, 0), static area => area.touchRadius = 30);
        Area<DoubleBasicSpriteTouchBehaviour>(new Vector2(-35, 0), static area => area.boundsChild = new Bounds(Vector3.Zero, new Vector3(80, 20, 0)));
        Stand<SpriteTouchBehaviour>(static o =>
        {
            AddPicture(o, Rock);
            o.Add<SpriteTouchBehaviour>();
        }, static o => Tap(o, o, Vector2.Zero));
        Stand<FakeClickWithKeyboardBehaviour>(static o =>
        {
            AddPicture(o, Rock);
            Write(AddChild(o, "Key", 30), "K");
            var key = o.Add<FakeClickWithKeyboardBehaviour>();
            (key.keyCode, key.delegatedTouchBehaviour) = (Key.K, o.Add<TouchedPicture>());
        }, seconds: 0);
    }

    private void SetUpButtons()
    {
        Stand<GenericActivatorButtonBehaviour>(static o =>
        {
            var activator = o.Add<GenericActivatorButtonBehaviour>();
            activator.button = AddButton(o);
            activator.targets = [AddPicture(AddChild(o, "Shown", 25), Rock).Object];
        }, static o => Tap(o, o.Child("Button")!, Vector2.Zero));
        Stand<OptionsButtonShowGameOptionsScript>(static o =>
        {
            Write(AddChild(o, "Hint", 25), "click twice");
            o.Add<OptionsButtonViewScript>();
            o.Add<OptionsButtonShowGameOptionsScript>().genericButton = AddButton(o);
        }, static o => o.Get<OptionsButtonShowGameOptionsScript>()!.gameOptionsTemplate = Template.Build("Options", options =>
        {
            AddPicture(options, Metal);
            options.Add<FadeAndDestroySpriteScript>().alphaTime = 0.3f; // the time only goes on when the battle does
            options.Transform.Position = o.Transform.Position + new Vector3(65, 0, 0);
        }), 0);
    }

    private void SetUpPlaces()
    {
        Stand<ButtonLocateInsideBoundsScript>(static o =>
        {
            AddPicture(o, Rock);
            var place = o.Add<ButtonLocateInsideBoundsScript>();
            (place.cameraName, place.horizontalLocation, place.verticalLocation) =
                (UniqueGameObjects.WORLD_CAMERA_ID, HorizontalLocation.Left, VerticalLocation.Bottom);
            place.insideScreenOffset = new Vector3(20, 20, 0);
        }, static o => o.Transform.SetParent(View.Transform, keepWorld: false), 0, "at the lower left");
        Stand<ButtonLocateInsideBoundsSpriteScript>(static o =>
        {
            var place = o.Add<ButtonLocateInsideBoundsSpriteScript>();
            (place.sprite, place.cameraName, place.objectAnchor) = (AddPicture(o, Metal), UniqueGameObjects.WORLD_CAMERA_ID, Vector2.UnitX);
            (place.horizontalLocation, place.verticalLocation) = (HorizontalLocation.Right, VerticalLocation.Bottom);
        }, static o => o.Transform.SetParent(View.Transform, keepWorld: false), 0, "at the lower right");
    }

    private void SetUpSigns()
    {
        Stand<CooldownLabelTextBehaviour>(static o =>
        {
            var label = o.Add<CooldownLabelTextBehaviour>();
            (label.text, label.decimalValue) = (Write(o, "{0:0.0} s"), true);
        }, static o => o.Get<CooldownLabelTextBehaviour>()!.SetCooldown(CountDown(o)), 4);
        Stand<CooldownWithSpritesBehaviour>(static o =>
        {
            var place = AddChild(o, "Stack", 0, -6);
            place.Transform.LocalScale = new Vector3(0.5f, 0.5f, 1);
            var stack = place.Add<CooldownWithSpritesBehaviour>();
            (stack.cooldownSpritePrefixName, stack.cooldownSpriteStart, stack.cooldownSpriteEnd) = ("hero_drdirad_drones_charge_", 1, 12);
        }, static o => o.GetInChildren<CooldownWithSpritesBehaviour>()!.SetCooldown(CountDown(o)), 4);
        Stand<CaptureIndicatorProgressScript>(Assets.LoadTemplate("developer/toolbox/progress_ring")!, static ring =>
            ring.Get<CaptureIndicatorProgressScript>()!.StartProgress(ring, 3), 4);
        Stand<DamageEffectUiScript>(static o =>
        {
            var hurt = o.Add<DamageEffectUiScript>();
            hurt.health = o.Add<HealthBehaviour>();
            hurt.health.initHealth = 100;
            hurt.spriteList = [AddPicture(o, Rock)];
        }, static o =>
        {
            var health = o.Get<HealthBehaviour>()!;
            health.SetToMax();
            Work.Call(o, 1, static hurt => hurt.doDamage(new DamageData { damage = 1 }), health);
        });
    }

    /// <summary>Two of them are selected in turn.</summary>
    private void SetUpSelection()
    {
        Stand<ButtonSelectedTurnOnScript>(static o =>
        {
            AddPicture(AddChild(o, "Selected", 0), Rock);
            var lamp = o.Add<ButtonSelectedTurnOnScript>();
            (lamp.selectedObject, lamp.modelGameObject) = (o, AddPicture(AddChild(o, "Lamp", 25), Metal).Object);
        }, o => Work.Start(this, Select(o)), 0);
        Stand<QuickMenuCloseWhenLostSelectionScript>(static o =>
        {
            AddPicture(o, Rock);
            var (menu, closer) = (o.Add<QuickMenuManagerBehaviour>(), o.Add<QuickMenuCloseWhenLostSelectionScript>());
            (closer.selectableObject, closer.quickMenuManager) = (o, menu);
            menu.quickMenuTemplate = Template.Build(nameof(BottomMenuBehaviour), static bottom =>
            {
                var view = bottom.Add<BottomMenuBehaviour>();
                (view.buttonTemplate, view.cameraName, view.offset) = (Assets.LoadTemplate("hud/quick_menu_button")!, UniqueGameObjects.WORLD_CAMERA_ID, 60);
                bottom.Transform.Position = new Vector3(400, 0, 0);
                Write(AddChild(bottom, "Name", 0, -45), nameof(BottomMenuBehaviour));
            });
            for (var i = 0; i < 3; i++)
            {
                var action = o.Add<QuickMenuActionBehaviourAdapter>();
                (action.mainSprite, action.buttonPosition) = ($"quickmenu_units_icons_000{i + 1}", 9 + i);
                menu.actions.Add(action);
            }
        }, o => Work.Start(this, Open(o)), 0);
    }

    private static IEnumerator<Wait> Select(SceneObject o)
    {
        while (true)
        {
            UniqueGameObjects.GetGameBackgroundTouch()!.SetSelected(o);
            yield return Wait.Seconds(4);
        }
    }

    private static IEnumerator<Wait> Open(SceneObject o)
    {
        while (true)
        {
            yield return Wait.Seconds(2);
            UniqueGameObjects.GetGameBackgroundTouch()!.SetSelected(o);
            o.Get<QuickMenuManagerBehaviour>()!.ShowQuickMenu();
            yield return Wait.Seconds(2);
        }
    }

    /// <param name="finger">Outside the picture, but inside the tool's area.</param>
    private void Area<T>(Vector2 finger, Action<T> set) where T : BasicSpriteTouchBehaviour, new() => Stand<T>(o =>
    {
        Write(AddChild(o, "Finger", finger.X, finger.Y), "+");
        var area = o.Add<T>();
        area.sprites = [AddPicture(o, Rock)];
        area.delegatedTouchBehaviour = o.Add<TouchedPicture>();
        set(area);
    }, o => Tap(o, o, finger));

    private static GenericRectangleButtonBehaviour AddButton(SceneObject o)
    {
        var button = AddChild(o, "Button", -25);
        button.Transform.LocalScale = new Vector3(0.35f, 0.35f, 1);
        AddPicture(button, Disc);
        var behaviour = button.Add<GenericRectangleButtonBehaviour>();
        behaviour.pressedColor = Color.FromHex(0x60FF60);
        return behaviour;
    }

    private static TextMesh Write(SceneObject o, string text)
    {
        var sign = o.Add<TextMesh>();
        (sign.Text, sign.Style) = (text, new TextStyle { Size = 10, Outline = 1, Wraps = false });
        return sign;
    }

    /// <summary>Three seconds.</summary>
    private static Accumulator CountDown(SceneObject o)
    {
        var cooldown = new Accumulator { total = 3 };
        Tween.Value(o, 0, cooldown.total, cooldown.total, time => cooldown.current = time);
        return cooldown;
    }

    /// <summary>Touches an object for half a second, as soon as it is ready.</summary>
    private static void Tap(SceneObject stand, SceneObject touched, Vector2 beside) => Work.Call(stand, 0.8f, () =>
    {
        var touch = new KelvTouch { position = View.WorldToScreen(touched.Transform.Position.ToVector2() + beside) };
        var areas = new List<TouchBehaviour>();
        touched.GetAll(areas);
        var first = areas.Find(area => area.BeginTouch(touch));
        if (first != null) Work.Call(stand, 0.5f, first.EndTouch, touch);
    });
}
