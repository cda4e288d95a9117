using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Hud;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>Four soldiers are beamed in. One shoots a net over the larva, and another comments on it.</summary>
public sealed class Stage7EndCinematicControllerOLD : Component
{
    [NameOf("object")] private const string EndPosition = "CorvaneEndPosition";
    [NameOf("text")] private const string Words = "STAGE_7_OLDER_ENDING";

    // Seconds after the beginning.
    private const float SoldiersCome = 1, NetIsShot = 2, NetFalls = 2.3f, SpeakerMoves = 3, SpeakerTalks = 4.5f;
    private const float BeamDelay = 0.1f, WayTime = 1.5f, BubbleDelay = 0.85f;

    public NamedAnimationPlayer net = null!, corvane = null!, minionShooter = null!;
    public SceneObject minion2 = null!, minion3 = null!;
    [NameOf("clip")] public string corvaneTalkAnimationName = "stage7_cinematic_corvane_talk";

    /// <summary>The speaker's speech bubble, and what it points to.</summary>
    public UnitDialog tooltip = null!;
    public SceneObject tooltipWorldPosition = null!;

    private readonly List<SceneObject> teleportingSprites = [];

    public void PlayCinematic()
    {
        teleportingSprites.AddRange([corvane.Object, minionShooter.Object, minion2, minion3]);
        foreach (var soldier in teleportingSprites) soldier.SetActive(false);
        Work.Call(this, SoldiersCome, TeleportSoldiers);
        Work.Call(this, NetIsShot, ShootNet);
        Work.Call(this, NetFalls, MakeNetAppear);
        Work.Call(this, SpeakerMoves, MoveCorvane);
        Work.Call(this, SpeakerTalks, MakeCorvaneTalk);
    }

    public void TeleportSoldiers()
    {
        foreach (var soldier in teleportingSprites)
        {
            var beam = UniqueGameObjects.GetWorld()!.EffectsController!.CreateTeleport();
            beam.EventTeleportEffectSwitch.Add(_ => soldier.SetActive(true));
            beam.TeleportIn(soldier, BeamDelay, withEffect: true);
        }
    }

    public void ShootNet() => minionShooter.PlayAnimation();

    public void MakeNetAppear()
    {
        net.Object.SetActive(true);
        net.PlayAnimation();
    }

    public void MoveCorvane()
    {
        corvane.PlayAnimation();
        Tween.Move(corvane.Object, SceneObject.Find(EndPosition)!.Transform.Position, WayTime);
    }

    public void MakeCorvaneTalk()
    {
        corvane.Get<SpriteAnimator>()!.Play(SpriteCache.Instance.GetAnimation(corvaneTalkAnimationName));
        Work.Call(this, BubbleDelay, () =>
        {
            tooltip.SetTarget(tooltipWorldPosition.Transform);
            tooltip.SetText(Localization.GetLocalizedString(Words));
            tooltip.Show();
        });
    }
}
