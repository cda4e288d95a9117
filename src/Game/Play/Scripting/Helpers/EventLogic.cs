using Quellmarch.Units;

namespace Quellmarch.Scripting;

/// <summary>Creates events by code, and ends everything that a stage has planned.</summary>
public static class EventLogic
{
    extension(GenericLogic)
    {
        /// <summary>The event fires once.</summary>
        public static TriggerEvent CreateTriggerEvent(string name) => new SceneObject(name).Add<TriggerEvent>();

        /// <summary>Calls back at the given interval until the callback raises the trigger that is passed to it.</summary>
        public static TriggerCallback CreateTriggerCallback(TriggerEvent triggerEvent, float callbackDelay, Action<Trigger> callback)
        {
            var trigger = new SceneObject($"{triggerEvent.GetEventName()}_callbackTrigger", triggerEvent.Object).Add<TriggerCallback>();
            trigger.Configure(callbackDelay, callback);
            triggerEvent.AddTrigger(trigger);
            return trigger;
        }

        /// <summary>For <see cref="CreateTriggerCallback"/>: raises the trigger when no unit of the group is left or still to come.</summary>
        public static Action<Trigger> CreateSpawningGroupDestroyedTrigger(SpawningEnemyGroup group) => trigger =>
        {
            if (!group.IsAlive()) trigger.RaiseTriggerEvent();
        };

        /// <summary>
        /// For <see cref="CreateTriggerCallback"/>: when the group's guards are gone, removes its object and raises the trigger.
        /// </summary>
        public static Action<Trigger> GetEnemyGroupDestroyedTrigger(string enemyGroupId) => trigger =>
        {
            var group = GetEnemyGroup(enemyGroupId);
            if (group != null && group.enemies.Exists(static enemy => enemy != null)) return;
            if (group != null) group.Object.Destroy();
            trigger.RaiseTriggerEvent();
        };

        public static void ActivateTrigger(SceneObject triggerObject) => SetTriggerEnabled(triggerObject, true);

        public static void DeactivateTrigger(SceneObject triggerObject) => SetTriggerEnabled(triggerObject, false);

        /// <summary>Makes the detectors of an event start watching. Does nothing if there is no such event.</summary>
        public static void ActivateTriggerByName(string triggerName) => SetTriggerEnabled(triggerName, true);

        public static void DeactivateTriggerByName(string triggerName) => SetTriggerEnabled(triggerName, false);

        public static void DisableAllTriggers()
        {
            var triggers = new List<Trigger>();
            SceneObject.FindAll(triggers);
            foreach (var trigger in triggers) trigger.Object.SetActive(false);
        }

        /// <summary>Null if there is no such object.</summary>
        public static PatrolChaseBehaviour? GetEnemyGroup(string enemyGroupId)
        {
            var group = SceneObject.Find(enemyGroupId);
            return group == null ? null : group.Get<PatrolChaseBehaviour>();
        }
    }

    private static void SetTriggerEnabled(string triggerName, bool enabled)
    {
        if (SceneObject.Find(triggerName) is { } found) SetTriggerEnabled(found, enabled);
    }

    private static void SetTriggerEnabled(SceneObject triggerObject, bool enabled)
    {
        triggerObject.Get<Trigger>()?.Enabled = enabled;
    }
}
