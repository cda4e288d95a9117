using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;

namespace Quellmarch.Developer.Pools;

/// <summary>Throws sparks where the player clicks and, until the first click, now and then by itself.</summary>
internal sealed class SparkThrower : Component
{
    private const int SparksInBurst = 60;

    private readonly Template spark = Template.Build("Spark", o =>
    {
        o.Add<PoolableBehaviour>();
        var sprite = o.Add<Sprite>();
        sprite.SetSprite(SparkSheet.Sheet, 0);
        sprite.Additive = true;
        o.Add<Spark>();
    });

    private Camera camera = null!;
    private int demonstration;

    public void Throw(Vector2 place)
    {
        for (var i = 0; i < SparksInBurst; i++)
            if (PoolManager.Spawn(spark) is var thrown && thrown != null)
                thrown.Get<Spark>()!.Fly(place);
    }

    protected override void OnStart()
    {
        camera = Get<Camera>()!;
        demonstration = Work.Start(this, ShowHow());
    }

    protected override void OnFrame()
    {
        if (!Input.Pressed(Key.Mouse0) || Pointers.IsOverInterface()) return;
        Work.Cancel(demonstration);
        Throw(camera.ScreenToWorld(Input.Pointer));
    }

    // Idle sparks go with the scene.
    protected override void OnDestroy() => PoolManager.Clear();

    private IEnumerator<Wait> ShowHow()
    {
        while (true)
        {
            Throw(new Vector2(Rng.Range(-350f, 350f), Rng.Range(-150f, 250f)));
            yield return Wait.Seconds(0.7f);
        }
    }
}
