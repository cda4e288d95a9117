using Quellmarch.Engine.Drawing;
using Quellmarch.Game.Tests.Battlefield;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Scripting;

/// <summary>Films take control of the battle away from the player and give it back.</summary>
public sealed class CinematicTests
{
    private readonly InputBlockerScript blocker;

    public CinematicTests()
    {
        _ = new Field();
        new SceneObject(UniqueGameObjects.WORLD_CAMERA_ID).Add<Camera>().Size = 100;
        new SceneObject(UniqueGameObjects.SCROLL_MANAGER_ID).Add<CameraScrollBehaviour>();
        blocker = new SceneObject(UniqueGameObjects.INPUT_BLOCKER_ID).Add<InputBlockerScript>();
    }

    [Fact]
    public void A_film_gives_back_its_own_block_once()
    {
        blocker.Block(); // locked by someone else
        var film = new SceneObject("Film").Add<CinematicAnimatorScript>();
        film.disableOnEnd = false;
        film.StartCinematicMode();
        film.Skip();
        film.EndCinematicMode();
        Assert.True(blocker.IsBlocked());
        blocker.Unblock();
        Assert.False(blocker.IsBlocked());

        film.StartCinematicMode();
        film.Object.SetActive(false);
        Assert.False(blocker.IsBlocked());
    }

    [Fact]
    public void The_camera_follows_until_its_target_is_gone()
    {
        var follower = new SceneObject("Follower").Add<TransformCameraFollower>();
        var target = Field.AddUnit(Players.PLAYER_0, 300, 40);
        follower.StartFollowingObject(target.Transform);
        GameLoop.Run(2);
        Assert.Equal(new Vector2(300, 40), CameraPlace);

        target.Transform.Place(new Vector3(350, 40, 0));
        GameLoop.Run(1);
        Assert.Equal(new Vector2(350, 40), CameraPlace);

        PoolManager.ReturnToPoolOrDestroy(target.Object);
        GameLoop.Run(2);
        Assert.Equal(new Vector2(350, 40), CameraPlace);
    }

    [Fact]
    public void A_controller_plays_films_by_name_and_none_before()
    {
        var films = Template.Build("Films", o =>
        {
            o.Add<CinematicsController>();
            new SceneObject("Ending", o).Add<Film>();
        }).Instantiate().Get<CinematicsController>()!;
        Assert.False(films.GetCinematic("Ending")!.ActiveSelf);
        Assert.False(films.PlayCinematic("Endign"));
        Assert.True(films.PlayCinematic("Ending"));
        Assert.True(films.GetCinematic("Ending")!.Get<Film>()!.IsPlaying);
    }

    private static Vector2 CameraPlace => UniqueGameObjects.GetWorldCamera()!.Transform.Position.ToVector2();

    internal sealed class Film : Component, StageCinematic
    {
        public bool IsPlaying { get; private set; }

        public void Play() => IsPlaying = true;
    }
}
