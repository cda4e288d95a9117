namespace Quellmarch.Scripting;

[Living]
public static class CinematicObjects
{
    extension(UniqueGameObjects)
    {
        /// <summary>Null if the stage has no films.</summary>
        public static CinematicsController? GetCinematicsController() =>
            GameObjectExtensions.Find<CinematicsController>(UniqueGameObjects.CINEMATICS_CONTROLLER_ID);
    }
}
