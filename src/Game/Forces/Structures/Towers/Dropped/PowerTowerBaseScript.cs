using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>A tower that a power drops from orbit. It works from its arrival until the power ends or the tower is destroyed.</summary>
public class PowerTowerBaseScript : Component, PowerInstance, Poolable
{
    /// <summary>Shows the arrival.</summary>
    public SpriteAnimator spawnObjectAnimator = null!;

    /// <summary>Visible after the arrival; they fade at the end.</summary>
    public List<Renderer> disabledSpawnObjects = [];

    /// <summary>Shows how much longer it stays.</summary>
    public TimeLeftBarScript? timeLeft;

    /// <summary>In seconds.</summary>
    public float fadeOutDelay = 0.25f;
    [NameOf("clip")] public string spawnAnimName = "reinforcement_tower_spawn_hit";

    private readonly Action<HealthBehaviour> onDeath;
    private DisableActionScript disableScript = null!;
    private Clip spawnClip = null!;
    private HealthBehaviour? health;

    public PowerTowerBaseScript() => onDeath = HandleDeath;

    public virtual void Init() => SpawnTower();

    public void ShowTime(Accumulator clock)
    {
        if (timeLeft != null) timeLeft.Show(clock);
    }

    public virtual void RemoveFromBattle() => ReturnToBase();

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        spawnObjectAnimator.Stop();
        if (timeLeft != null) timeLeft.Hide();
        disableScript.EnableObject();
        foreach (var part in disabledSpawnObjects) Restore(part.Object);
    }

    protected override void OnCreate()
    {
        disableScript = Get<DisableActionScript>()!;
        spawnClip = SpriteCache.Instance.GetAnimation(spawnAnimName);
        spawnObjectAnimator.Completed.Add((_, clip) =>
        {
            if (clip == spawnClip) HandleSpawnObjectAnimationCompleted();
        });
    }

    protected override void OnEnable()
    {
        health = Get<HealthBehaviour>();
        if (health != null) health.EventDeath.Add(onDeath);
    }

    protected override void OnDisable()
    {
        if (health != null) health.EventDeath.Remove(onDeath);
    }

    protected virtual void SpawnTower()
    {
        disableScript.DisableObject();
        ShowParts(false);
        spawnObjectAnimator.Sprite!.Visible = true;
        spawnObjectAnimator.PlayFromFrame(spawnClip, 0);
    }

    /// <summary>Called when the tower has arrived.</summary>
    protected virtual void HandleSpawnObjectAnimationCompleted()
    {
        disableScript.EnableObject();
        spawnObjectAnimator.Sprite!.Visible = false;
        ShowParts(true);
    }

    protected virtual void ReturnToBase()
    {
        disableScript.DisableObject();
        foreach (var part in disabledSpawnObjects) FadeOut(part.Object);
        Work.Call(Object, fadeOutDelay, PoolManager.ReturnToPoolOrDestroy, Object);
    }

    protected void FadeOut(SceneObject part) => Tween.Alpha(part, 0, fadeOutDelay);

    protected static void Restore(SceneObject part)
    {
        Work.Cancel(part);
        part.Get<Sprite>()?.Alpha = 1;
    }

    private void ShowParts(bool shown)
    {
        foreach (var part in disabledSpawnObjects) part.Visible = shown;
    }

    private void HandleDeath(HealthBehaviour dead) => PoolManager.ReturnToPoolOrDestroy(Object);
}
