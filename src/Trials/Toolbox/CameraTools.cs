using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Ground;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Menus;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>The tools for cameras and places. The wheel zooms.</summary>
internal sealed class CameraTools : ToolShow
{
    private const string Rock = "debris_rock_0003", Walk = "army_marine_walk";

    private static readonly Vector2 middle = new(400, 260);

    private static readonly Template stone = Template.Build("Stone", static o => AddPicture(o, "casing"));

    private static Camera View => UniqueGameObjects.GetWorldCamera()!;

    protected override void SetUp()
    {
        SetUpAnchors();
        SetUpViews();
        SetUpWays();
        SetUpMoves();
        SetUpPlaces();
    }

    private void SetUpAnchors()
    {
        Stand<CameraAnchor>(static o =>
        {
            AddPicture(o, Rock);
            o.Add<CameraAnchor>();
        }, static o =>
        {
            var anchor = o.Get<CameraAnchor>()!;
            (anchor.anchorCamera, anchor.anchorPoint, anchor.offset) = (View, AnchorPoint.LowerLeft, new Vector2(20, 20));
        }, note: "at the lower left");
        Stand<AddToCameraAnchorBehaviour>(static o =>
        {
            AddPicture(o, Rock);
            o.Add<CameraAnchor>();
            var add = o.Add<AddToCameraAnchorBehaviour>();
            (add.cameraName, add.anchor, add.offset) = (UniqueGameObjects.WORLD_CAMERA_ID, AnchorPoint.LowerRight, new Vector2(-20, 20));
        }, seconds: 0, note: "at the lower right");
        Stand<AnchorToScreenBehaviour>(static o =>
        {
            AddPicture(o, Rock);
            o.Add<AnchorToScreenBehaviour>().screenAnchor = new Vector2(0.5f, 0.03f);
        }, static o => o.Transform.SetParent(null, keepWorld: false), 0, "at the lower edge");
        Stand<KeepScaleCameraZoomIndependantScript>(static o =>
        {
            AddPicture(o, Rock);
            o.Add<KeepScaleCameraZoomIndependantScript>();
        });
        Stand<TransformLayoutElement>(static o =>
        {
            AddFigure(o, Walk);
            o.Add<TransformLayoutElement>();
        }, static o =>
        {
            var layout = o.Get<TransformLayoutElement>()!;
            layout.SaveLayout("here");
            o.Transform.LocalPosition += new Vector3(40, 0, 0);
            Work.Call(o, 1.5f, static back => back.RestoreLayout("here"), layout);
        });
        Stand<HudViewLayout>(static o =>
        {
            foreach (var x in (int[])[-20, 20])
            {
                var man = AddChild(o, "Man", x);
                AddFigure(man, Walk);
                man.Add<TransformLayoutElement>();
            }
            o.Add<HudViewLayout>();
        }, static o =>
        {
            var layout = o.Get<HudViewLayout>()!;
            layout.CopyFromCurrentState();
            for (var i = 0; i < o.Transform.ChildCount; i++) o.Transform.Child(i).LocalPosition += new Vector3(0, 20, 0);
            Work.Call(o, 1.5f, static there => there.ConfigureLayout(), layout);
        });
    }

    private void SetUpViews()
    {
        Stand<ShakeCameraBehaviour>("shaking_rock", 6);
        Stand<CameraFollowInsideBoundsScript>(static o =>
        {
            AddFigure(o, Walk);
            o.Add<CameraFollowInsideBoundsScript>().insideOffset = new Vector2(10, 10);
        });
        Stand<ParallaxCameraScript>(static o =>
        {
            AddPicture(AddChild(o, "Far", 0), Rock);
            o.Child("Far")!.Add<Camera>().Enabled = false; // it would cover everything else
            o.Add<ParallaxCameraScript>().distance = 10;
            o.Get<ParallaxCameraScript>()!.camera2 = o.Child("Far")!.Get<Camera>()!;
            o.Get<ParallaxCameraScript>()!.Enabled = false;
        }, static o =>
        {
            var far = o.Get<ParallaxCameraScript>()!;
            far.camera1 = View;
            far.Enabled = true;
        }, note: "for a distant background");
        Tell(nameof(AssetsConfigurationCameraSettingsProvider), () =>
        {
            var settings = AddChild(Object, "Zoom", 0).Add<AssetsConfigurationCameraSettingsProvider>().Provide();
            return $"zoom from {settings.minZoomFactor} to {settings.maxZoomFactor}";
        });
        Tell(nameof(LevelSelectionZoomScaleScript), () =>
        {
            var zoom = AddChild(Object, "Planets", 0).Add<LevelSelectionAnimationPlanetSelectionZoom>();
            var before = zoom.endCameraSize;
            zoom.Object.Add<LevelSelectionZoomScaleScript>().AdjustZoom();
            return $"zooms out to {before}, in wide windows to {zoom.endCameraSize}";
        });
        Tell(nameof(Sprite2dSpriteWorldBoundsProvider), () =>
        {
            var world = AddChild(Object, "World of rock", 0);
            var size = world.Add<Sprite2dSpriteWorldBoundsProvider>();
            size.sprite = world.Add<Sprite>();
            size.sprite.Handle = SpriteCache.Instance.GetSprite(Rock);
            var bounds = size.GetWorldBounds().Size;
            world.SetActive(false);
            return $"a world of {bounds.X:0} by {bounds.Y:0}";
        });
        Stand<ConfigureCameraBoundsFromSpriteScript>(static o => o.Add<ConfigureCameraBoundsFromSpriteScript>().backgroundName = "GameBackgroundSprite",
            note: "the view stays on the ground");
    }

    private void SetUpWays()
    {
        Stand<PathMultiplier>(static o =>
        {
            var path = AddChild(o, "Way", 0).Add<BezierPath>();
            path.points = [new BezierPoint { position = new(-50, 0) }, new BezierPoint { position = new(50, 20) }];
            var copies = o.Add<PathMultiplier>();
            (copies.path, copies.numPaths, copies.offsetDistance, copies.dist_between_points) = (path, 1, 8, 0.25f);
        }, static o =>
        {
            foreach (var way in WaysBelow(o.Child("Way")!))
                for (var i = 0; i <= 10; i++)
                    stone.Instantiate(o).Transform.Position = way.GetPathPosition(i / 10f).ToVector3();
        }, 10);
        Stand<LinearMovement>(static o => AddFigure(o, Walk), static o =>
        {
            var movement = new LinearMovement();
            movement.Start(o.Transform.Position.ToVector2() + new Vector2(50, 0), 10, o.Transform, 10, null);
            Work.Start(o.Get<LayerBehaviour>()!, Move(movement));
        }, 4);
        Tell(nameof(BezierPathExtensionMethods), () =>
        {
            var path = AddChild(Object, "Back", 0).Add<BezierPath>();
            path.points = [new BezierPoint { position = new(1, 0) }, new BezierPoint { position = new(2, 0) }];
            path.Reverse();
            return $"1 to 2, reversed: {path.points[0].position.X} to {path.points[1].position.X}";
        });
    }

    private void SetUpMoves()
    {
        Tell(nameof(CameraStartPosition), static () => $"the view began at {View.Transform.Position.X}, {View.Transform.Position.Y}");
        Stand<CenterButtonStageCinematicsScript>(static o =>
        {
            AddPicture(o, Rock);
            var zoom = o.Add<LevelSelectionAnimationDefault>();
            (zoom.startCameraSize, zoom.endCameraSize, zoom.timeCameraSize) = (400, View.Size, 1);
            o.Add<CenterButtonStageCinematicsScript>().cinematicsList = [zoom];
        }, static o =>
        {
            o.Get<LevelSelectionAnimationDefault>()!.planetCamera = View;
            o.Get<CenterButtonStageCinematicsScript>()!.PlayCinematic(0);
        }, 14);
        Stand<TestDesiredPositionCameraScript>(static o =>
        {
            AddPicture(o, Rock);
            o.Add<TestDesiredPositionCameraScript>();
        }, static o =>
        {
            var pulled = o.Get<TestDesiredPositionCameraScript>()!;
            pulled.CenterOnPoint(o.Transform.Position.ToVector2(), new Vector2(60, 0));
        }, 6);
        var map = AddChild(Object, "Map", 0);
        map.Add<Camera>().Enabled = false; // it would cover everything else
        map.Add<TestDesiredPositionWithTweenCameraScript>().Enabled = false;
        Tell(nameof(MapCameraExtensions), () =>
        {
            var camera = map.Get<Camera>()!;
            if (camera.Zoom <= 1)
            {
                camera.Zoom = 1.6f;
                map.Get<TestDesiredPositionWithTweenCameraScript>()!.ResetZoom();
            }
            return $"the map's zoom: {camera.Zoom:0.0}";
        }, 0.25f);
        var goal = AddChild(Object, "Goal", middle.X, middle.Y);
        Stand<TransformCameraFollower>(static o =>
        {
            AddPicture(o, Rock);
            o.Add<TransformCameraFollower>();
        }, o =>
        {
            var follower = o.Get<TransformCameraFollower>()!;
            follower.StartFollowingObject(goal.Transform);
            Tween.Value(o, 0, 30, 1, x => goal.Transform.Place(new Vector3(middle.X + x, middle.Y, 0))).PingPong();
            Work.Call(o, 2, follower.StopFollowingObject);
        }, 9, "moves the view");
        Stand(nameof(CameraMoves), static o => AddPicture(o, Rock), static o =>
        {
            GenericLogic.MoveCameraToPositionAndZoom(middle, 1.1f, 200);
            Work.Call(o, 2, static () => GenericLogic.MoveCameraToPositionAndZoom(middle, 1, 200));
        }, 17);
        Stand<CanvasGuiCameraSetterScript>(static o =>
        {
            o.Layer = Layers.Gui;
            Widgets.Label(o.Add<Canvas>(), $"{nameof(CanvasGuiCameraSetterScript)} keeps this text in the view", 16, 220, -330, 600, 24);
            o.Add<CanvasGuiCameraSetterScript>();
        }, seconds: 0, note: "see below");
        Tell(nameof(DelayStartOfGameScript), () =>
        {
            var clock = TriggerLogic.CreateTimeTrigger("Clock", 1000);
            var delay = AddChild(Object, "Delay", 0).Add<DelayStartOfGameScript>();
            var before = clock.Enabled;
            delay.EnableTriggers();
            return $"clock without a squad: {before}, with: {clock.Enabled}";
        });
    }

    private void SetUpPlaces()
    {
        Tell(nameof(PathFind), static () =>
        {
            var way = PathFind.FindPath(new Square(0, 0), new Square(2, 1), static (_, _) => 1, static at => Math.Abs(2 - at.X) + Math.Abs(1 - at.Y));
            return string.Join(" < ", way!.Select(static at => $"{at.X}{at.Y}"));
        });
        Tell(nameof(PositionManagerBehaviour), () =>
        {
            var places = AddChild(Object, "Places", 0).Add<PositionManagerBehaviour>();
            places.positions = [new Position { pos = new(1, 0) }, new Position { pos = new(2, 0) }];
            return $"taken in turn: {places.GetLessUsedPosition()!.pos.X}, {places.GetLessUsedPosition()!.pos.X}";
        });
    }

    private static List<BezierPath> WaysBelow(SceneObject way)
    {
        var ways = new List<BezierPath>();
        way.GetAllInChildren(ways);
        return ways.FindAll(static path => path.points.Count > 0);
    }

    private static IEnumerator<Wait> Move(LinearMovement movement)
    {
        while (!movement.Update(Time.Delta)) yield return Wait.Frame;
    }

    private sealed record Square(int X, int Y) : PathFind.IHasNeighbours<Square>
    {
        public IEnumerable<Square> Neighbours => [new(X + 1, Y), new(X, Y + 1), new(X - 1, Y), new(X, Y - 1)];
    }
}
