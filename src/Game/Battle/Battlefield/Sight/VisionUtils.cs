namespace Quellmarch.Battlefield;

// Temporary vision at a place, for abilities that call a unit there.
public static class VisionUtils
{
    private static readonly Action<SceneObject> returnToPool = PoolManager.ReturnToPoolOrDestroy;

    extension(Utils)
    {
        /// <summary>The template has a <see cref="FixedUnitVisionScript"/>. Returns null while the scene is ending.</summary>
        public static SceneObject? CreateTemporaryVision(Template visionTemplate,
            string playerTeam, float range, Vector2 position, float duration, float fadeInTime)
        {
            var o = PoolManager.Spawn(visionTemplate);
            if (o == null) return null;
            var vision = o.Get<FixedUnitVisionScript>()!;
            (vision.playerName, vision.visionRange, vision.fadeOnStart) = (playerTeam, range, false);
            o.Transform.Place(new Vector3(position, 0));
            vision.FadeIn(fadeInTime);
            Work.Call(o, duration, returnToPool, o);
            return o;
        }

        /// <summary>Ends it early. Does nothing if it has already ended.</summary>
        public static void DestroyTemporaryVision(SceneObject? vision)
        {
            if (vision != null && vision.ActiveInScene) PoolManager.ReturnToPoolOrDestroy(vision);
        }
    }
}
