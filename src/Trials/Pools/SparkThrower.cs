using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Throws sparks where the user clicks. Until the first click, it also throws some by itself now and then.</summary>
internal sealed class SparkThrower : Component
{
    private const int SparksInBurst = 60;

    private readonly Template spark = Assets.LoadTemplate("developer/spark")!;

    private Camera camera = null!;
    private int demonstration;

    protected override void OnStart()
    {
        camera = Get<Camera>()!;
        demonstration = Work.Start(this, ShowHow());
    }

    protected override void OnFrame()
    {
        if (!Input.Pressed(Key.Mouse0) || Pointers.IsOverInterface()) return;
        Work.Cancel(demonstration);
        Spark.Throw(spark, SparksInBurst, camera.ScreenToWorld(Input.Pointer));
    }

    // Unused sparks are removed with the scene.
    protected override void OnDestroy() => PoolManager.Clear();

    private IEnumerator<Wait> ShowHow()
    {
        while (true)
        {
            Spark.Throw(spark, SparksInBurst, new Vector2(Rng.Range(-350f, 350f), Rng.Range(-150f, 250f)));
            yield return Wait.Seconds(0.7f);
        }
    }
}
