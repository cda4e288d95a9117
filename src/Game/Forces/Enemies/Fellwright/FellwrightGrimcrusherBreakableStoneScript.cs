using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Sprites;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// The boulder that a grimcrusher is disguised as. It blocks the way until it breaks, and the soil under it stays slightly longer. In the
/// fog of war, it is invisible until the player has seen it.
/// </summary>
public sealed class FellwrightGrimcrusherBreakableStoneScript : Component, Poolable
{
    public GameObjectOwnerSpawnerScript.TemplateConfiguration decalTemplateConfiguration = new();
    public float fadeOutTime = 0.5f;
    public float fadeOutDelay = 3;
    public Easing fadeOutTweenType = Easing.Linear;

    /// <summary>The splinters when it breaks.</summary>
    public ParticleConfigurationAsset? splinters;

    private readonly List<NavMeshObstacle2d> obstacles = [];
    private readonly List<BarrierScript> barriers = [];
    private readonly Action vanish;
    private Sprite sprite = null!;
    private GenericDecalScript? decal;
    private IAchievement? achievement;

    public FellwrightGrimcrusherBreakableStoneScript() => vanish = Vanish;

    public bool IsBroken => !sprite.Enabled;

    public bool IsKnown => sprite.Visible;

    /// <summary>If the name is empty, the picture doesn't change.</summary>
    public void Configure(Vector2 position, string rockSpriteName)
    {
        Transform.Place(position.ToVector3());
        if (decal == null && !IsBroken) decal = SpawnDecal();
        if (decal != null) decal.Transform.Place(position.ToVector3() + decalTemplateConfiguration.position);
        Show(IsSeen());
        if (rockSpriteName.Length > 0) sprite.Handle = SpriteCache.Instance.GetSprite(rockSpriteName);
    }

    public void BreakApart()
    {
        if (IsBroken) return;
        sprite.Enabled = false;
        SetInTheWay(false);
        if (splinters != null) ParticleSystem.Instance.Spawn(Object, Transform.Position with { Z = 0 }, Vector3.UnitX, splinters);
        if (decal == null) Work.Call(this, fadeOutDelay + fadeOutTime, vanish);
        else Tween.Alpha(decal.Object, 0, fadeOutTime).Delay(fadeOutDelay).Ease(fadeOutTweenType).OnComplete(vanish);
    }

    public void OnPooled()
    {
        ReleaseDecal();
        sprite.Enabled = sprite.Visible = true;
        SetInTheWay(true);
    }

    protected override void OnCreate()
    {
        sprite = GetInChildren<Sprite>()!;
        Object.GetAllInChildren(obstacles);
        Object.GetAllInChildren(barriers);
        achievement = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_AWAKE_GRIMCRUSHER_STONES);
    }

    protected override void OnPhysicsStep()
    {
        if (!IsKnown && IsSeen()) Show(true);
    }

    /// <summary>Without fog of war, everything is visible.</summary>
    private bool IsSeen() => VisionSystemScript.Instance is var system
        && (system == null || system.GetPlayerVision(Players.PLAYER0).InsideVision(Transform.Position.ToVector2()));

    private void Show(bool isShown)
    {
        sprite.Visible = isShown;
        if (decal != null) decal.Get<Sprite>()!.Visible = isShown;
    }

    private void SetInTheWay(bool isInTheWay)
    {
        foreach (var obstacle in obstacles) obstacle.Object.SetActive(isInTheWay);
        foreach (var barrier in barriers) barrier.Object.SetActive(isInTheWay);
    }

    private void Vanish()
    {
        if (achievement != null && !achievement.IsCompleted()) achievement.IncrementProgress(1);
        ReleaseDecal();
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    private GenericDecalScript? SpawnDecal()
    {
        var soil = PoolManager.Spawn(decalTemplateConfiguration.template);
        if (soil == null) return null; // the scene is ending
        var spawned = soil.Get<GenericDecalScript>()!;
        spawned.Configure(decalTemplateConfiguration);
        return spawned;
    }

    private void ReleaseDecal()
    {
        if (decal == null) return;
        decal.Get<Sprite>()!.Visible = true; // the next user of the object needs it visible
        PoolManager.ReturnToPoolOrDestroy(decal.Object);
        decal = null;
    }
}
