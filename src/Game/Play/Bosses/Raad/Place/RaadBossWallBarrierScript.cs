using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>One piece of a wall around the boss of the Raad.</summary>
public sealed class RaadBossWallBarrierScript : Component
{
    private const float LatestStart = 0.5f; // seconds into an explosion's clip

    /// <summary>Shown while the piece is intact.</summary>
    public SceneObject model = null!;

    /// <summary>The children are the places where the piece bursts, each with a <see cref="NamedAnimationPlayer"/>.</summary>
    public SceneObject explosions = null!;

    /// <summary>Seconds from one explosion to the next.</summary>
    public Interval delayBetweenExplosions = new(0.1f, 0.3f);

    [NameOf("sound")] public string soundNameExplosion = "RaadBossGenericExplosionSound";

    private readonly List<SceneObject> tmp = []; // the places where the piece bursts
    private IAudiable soundExplosion = null!;
    private int routine;

    /// <summary>The explosions continue until they are stopped.</summary>
    public void Explode()
    {
        StopExplosionsRoutine();
        routine = Work.Start(this, Burst());
    }

    public void HideModel()
    {
        model.SetActive(false);
        StopExplosionsRoutine();
    }

    /// <summary>All places burst one last time.</summary>
    public void StopExplosions()
    {
        foreach (var explosion in tmp)
        {
            var player = explosion.Get<NamedAnimationPlayer>()!;
            player.looped = false;
            player.clipStartTime = Rng.Range(0, LatestStart);
            player.PlayAnimation();
        }
    }

    public void StopExplosionsRoutine()
    {
        Work.Cancel(routine);
        routine = 0;
    }

    protected override void OnCreate()
    {
        soundExplosion = new AudioHandlerSoundGroup(soundNameExplosion);
        for (var i = 0; i < explosions.Transform.ChildCount; i++)
        {
            tmp.Add(explosions.Transform.Child(i).Object);
            tmp[i].SetActive(false);
        }
    }

    private IEnumerator<Wait> Burst()
    {
        while (tmp.Count > 0)
        {
            tmp[Rng.Range(0, tmp.Count)].SetActive(true);
            soundExplosion.Play(Transform);
            yield return Wait.Seconds(delayBetweenExplosions.Random());
        }
    }
}
