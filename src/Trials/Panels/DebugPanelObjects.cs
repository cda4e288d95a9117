namespace Quellmarch.Developer;

public static class DebugPanelObjects
{
    extension(UniqueGameObjects)
    {
        /// <summary>Null in a normal game.</summary>
        public static DebugPanelScript? GetDebugPanel()
        {
            var found = SceneObject.Find(UniqueGameObjects.DEBUG_PANEL_ID);
            return found == null ? null : found.GetInChildren<DebugPanelScript>(includeInactive: true);
        }
    }
}
