using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sound;
using Quellmarch.Foundation;

namespace Quellmarch.Developer;

/// <summary>Breaks its object into sparks. The object goes back to its pool at once, each spark when it has burnt out.</summary>
internal sealed class Bursting : Component
{
    public Template spark = null!;
    public int sparks = 40;

    /// <summary>Above the ground: the middle of the body.</summary>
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
