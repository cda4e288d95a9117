using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sound;

namespace Quellmarch.Developer;

/// <summary>Breaks its object into sparks. The object returns to its pool immediately, and each spark when it has burned out.</summary>
internal sealed class Bursting : Component
{
    public Template spark = null!;
    public int sparks = 40;

    /// <summary>The height of the body's center above the ground.</summary>
    public float height = 18;

    [NameOf("sound")] public string sound = "";

    public void Burst()
    {
        var place = new Vector2(Transform.Position.X, Transform.Position.Y + height);
        Spark.Throw(spark, sparks, place);
        SoundMixer.PlayAt(sound, place);
        PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
