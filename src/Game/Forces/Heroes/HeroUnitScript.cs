using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// Marks a unit as a hero. When he comes back, his picture is reset, whatever happened to it. His shadow is only visible while he is.
/// </summary>
public class HeroUnitScript : Component, HeroEvents, Poolable
{
    /// <summary>The beginning of his voice lines' names, such as "HeroMarine".</summary>
    [NameOf("heroVoice")] public string heroName = "";

    /// <summary>Objects that he may need immediately. They are created with him, so that his first attack runs as smoothly as the tenth.</summary>
    public List<PoolConfigurationData> pools = [];

    private readonly List<SceneObject> _spritesActivatedAtStart = [];
    private ShadowOwnerBehaviour? _shadowOwner;

    public virtual void OnHeroDeploy()
    {
        ShowShadow(false);
        foreach (var sprite in _spritesActivatedAtStart) sprite.SetActive(true);
    }

    public virtual void OnHeroDeployCompleted() => ShowShadow(true);

    public virtual void OnHeroRecall() => ShowShadow(false);

    public void OnPooled()
    {
        if (_shadowOwner != null) _shadowOwner.DestroyShadow();
    }

    protected override void OnCreate()
    {
        foreach (var pool in pools) PoolManager.Prepare(pool.template, pool.count);
    }

    protected override void OnAssembled()
    {
        if (Get<ChasePriorityTargetActionScript>() == null)
        {
            Object.Add<ChasePriorityTargetActionScript>();
            Get<ActionsBehaviour>()!.ReloadActions();
        }
        _shadowOwner = Get<ShadowOwnerBehaviour>();
        if (_shadowOwner != null)
        {
            _shadowOwner.autoCreate = false;
            _shadowOwner.CreateShadow();
        }
        var sprites = new List<Sprite>();
        Object.GetAllInChildren(sprites);
        foreach (var sprite in sprites) _spritesActivatedAtStart.Add(sprite.Object);
        Object.AddComponentIfNotExist<SquadUnitTeleportCacheScript>().CacheSprites(); // later, some are hidden, and others only visible for a moment
    }

    private void ShowShadow(bool shown)
    {
        if (_shadowOwner == null) return;
        if (shown) _shadowOwner.CreateShadow();
        else _shadowOwner.Hide();
    }
}
