using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>
/// Records a battle from the moment it is switched on, and can replay the last seconds while the game is paused. All cameras show the same
/// world, so the replay is far away from the battle.
/// </summary>
public sealed class ReplayController : Component
{
    private static readonly Vector3 away = new(20000, 20000, 0);

    private readonly Replay replay = new();
    private ReplayPlayer replayPlayer = null!;
    private ReplayControls replayControls = null!;
    private Camera replayCamera = null!;
    private Camera? gameCamera;
    private RenderSwitch? battle; // only set while a replay is open
    private bool wasPaused;

    public bool IsRecording => replay.IsRecording;

    public bool IsOpen => battle != null;

    public void StartRecording()
    {
        replayPlayer.Stop();
        replay.Reset();
        replay.StartRecording();
    }

    public void StartReplay()
    {
        replayPlayer.Stop();
        replay.StopRecording();
        replayPlayer.Configure(replay);
        replayPlayer.Play();
    }

    public void OpenReplay()
    {
        wasPaused = GamePause.Instance.IsPaused();
        GamePause.Instance.Pause();
        battle = new RenderSwitch(panel: null);
        battle.Toggle();
        if (gameCamera != null) (replayCamera.Size, replayCamera.LayerMask) = (gameCamera.Size, gameCamera.LayerMask);
        replayCamera.Object.SetActive(true);
        replayControls.Object.SetActive(true);
        UniqueGameObjects.GetInputBlocker()?.Block();
    }

    /// <summary>The battle continues, unless it was already paused before.</summary>
    public void CloseReplay()
    {
        if (!wasPaused) GamePause.Instance.Resume();
        battle!.Toggle();
        battle = null;
        replayCamera.Object.SetActive(false);
        replayControls.Object.SetActive(false);
        UniqueGameObjects.GetInputBlocker()?.Unblock();
    }

    protected override void OnStart()
    {
        Init();
        StartRecording();
    }

    protected override void OnFrame()
    {
        if (!replay.IsRecording) replayPlayer.UpdateFrame(Time.UnscaledDelta);
    }

    // By now, the drawing order is final.
    protected override void OnFrameEnd()
    {
        if (replay.IsRecording) replay.SaveFrame(Time.Delta, gameCamera);
    }

    private void Init()
    {
        gameCamera = UniqueGameObjects.GetWorldCamera();
        var parent = new SceneObject("Replay", Object);
        parent.Transform.Place(away);
        parent.SetActive(false);
        CopyGround(parent);
        replayCamera = new SceneObject("Camera", parent).Add<Camera>();
        replayPlayer = new ReplayPlayer(parent, replayCamera);
        replayControls = ReplayControls.Make(Object, replayPlayer);
        replayCamera.Object.SetActive(false);
        replayControls.Object.SetActive(false);
        replayControls.Closed.Add(() =>
        {
            CloseReplay();
            StartRecording();
        });
    }

    /// <summary>The ground isn't a sprite, but without it there would be nothing to recognize.</summary>
    private static void CopyGround(SceneObject parent)
    {
        var grounds = new List<GroundPicture>();
        SceneObject.FindAll(grounds);
        var tiles = new List<MeshRenderer>();
        foreach (var ground in grounds) ground.Object.GetAllInChildren(tiles);
        foreach (var tile in tiles)
        {
            var copy = new SceneObject(tile.Object.Name, parent).Add<MeshRenderer>();
            (copy.Texture, copy.Mesh) = (tile.Texture, tile.Mesh);
            copy.Transform.LocalPosition = tile.Transform.Position;
        }
    }
}
