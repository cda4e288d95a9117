using Quellmarch.Bosses;

namespace Quellmarch.Developer;

/// <summary>Old Grumble breaking through his crystal, and disappearing and coming back among rocks.</summary>
internal sealed class FellwrightBossCrystalExplosionTestSceneScript : BaseTestSceneScript
{
    public SceneObject bossModel = null!;
    public FellwrightBossCrystalExplosionScript explosionScript = null!;
    public FellwrightBossCrystalExplosionScript explosionRocksScript = null!;

    // Seconds until the crystal bursts, until he is there, until he leaves, and until he is back.
    public float delay1 = 1;
    public float delay2 = 0.15f;
    public float delay3 = 1;
    public float delay4 = 1;

    protected override void OnStart()
    {
        base.OnStart();
        Keys.Pressed(Key.Alpha1, "he comes through his crystal", ComeThroughCrystal);
        Keys.Pressed(Key.Alpha2, "he goes and comes again among rocks", ComeThroughRocks);
    }

    private void ComeThroughCrystal()
    {
        Work.Cancel(Object);
        bossModel.SetActive(false);
        Work.Call(Object, delay1, explosionScript.Explode);
        Work.Call(Object, delay1 + delay2, bossModel.SetActive, true);
    }

    private void ComeThroughRocks()
    {
        Work.Cancel(Object);
        bossModel.SetActive(true);
        explosionRocksScript.Explode();
        Work.Call(Object, delay3, bossModel.SetActive, false);
        Work.Call(Object, delay3 + delay4, bossModel.SetActive, true);
    }
}
