using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Marks a unit as a hero. Whatever became of his looks, he comes whole again; his shadow only lies where he stands.</summary>
public class HeroUnitScript : Component, HeroEvents, Poolable
{
    /// <summary>With which the names of his answers begin: "HeroMarine".</summary>
    [NameOf("heroVoice")] public string heroName = "";

    /// <summary>What he may need at once, made with him: his first strike comes as smoothly as the tenth.</summary>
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

    public void OnSpawned() { }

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
    }

    private void ShowShadow(bool shown)
    {
        if (_shadowOwner == null) return;
        if (shown) _shadowOwner.CreateShadow();
        else _shadowOwner.Hide();
    }
}
