using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Structures;

namespace Quellmarch.Scripting;

/// <summary>Builds on control points and names what stands there. Refineries are found by the names of their objects.</summary>
public static class StructureLogic
{
    extension(GenericLogic)
    {
        public static void BuildArmyTowerMinigun(string refineryId) => Build(refineryId, TowerType.MINIGUN);

        public static void BuildArmyTowerLaser(string refineryId) => Build(refineryId, TowerType.LASER);

        public static void BuildArmyTowerRocket(string refineryId) => Build(refineryId, TowerType.ROCKET);

        /// <summary>Builds a tower on the next free site, free of charge. Does nothing if no site is free.</summary>
        public static void BuildTowerInCheckpoint(string refineryId, Template towerTemplate)
        {
            if (FindRefinery<CheckpointStructureScript>(refineryId) is { Exists: true } refinery) BuildTower(refinery, towerTemplate);
        }

        /// <summary>False if no site is free, or if the refinery isn't the player's.</summary>
        public static bool BuildTower(CheckpointStructureScript refinery, Template towerTemplate)
        {
            if (refinery.Player is not ArmyPlayerController owner) return false;
            if (!refinery.HasTowerHolders()) refinery.BuildHolders(instantaneous: true);
            var holder = refinery.NextEmptyTowerHolder();
            return holder != null && owner.FortifyTowerHolderWithoutAnimation(towerTemplate, holder, consumeEnergy: false) != null;
        }

        public static void BuildArmyTowerHolder(string refineryId)
        {
            if (FindRefinery<CheckpointStructureScript>(refineryId) is { Exists: true } refinery) refinery.BuildNextTowerHolder();
        }

        public static void BuildArmyRadar(string refineryId)
        {
            if (FindRefinery<CheckpointArmyStructureScript>(refineryId) is { Exists: true } refinery) refinery.CreateArmyRadar();
        }

        /// <summary>If the control point has no refinery, the player gets one.</summary>
        public static void RenameRefineryInCheckpoint(string checkpointId, string refineryId)
        {
            var found = SceneObject.Find(checkpointId);
            var point = found == null ? null : found.Get<CheckpointScript>();
            var structure = point == null ? null : GetOrBuildRefinery(point);
            if (structure == null) throw new InvalidOperationException($"Failed to get refinery from checkpoint {checkpointId}");
            structure.Object.Name = refineryId;
        }

        /// <summary>The structure on the control point. If there is none, the player gets one; null if that isn't possible.</summary>
        public static CheckpointStructureScript? GetOrBuildRefinery(CheckpointScript point)
        {
            if (point.GetStructure() == null) point.BuildCheckpointStructure(instantaneous: true, Players.PLAYER_0);
            var structure = point.GetStructure();
            return structure == null ? null : structure.Get<CheckpointStructureScript>();
        }

        public static void SetCheckpointToDepleted(string checkpointName)
        {
            var point = SceneObject.Find(checkpointName);
            if (point != null && point.Get<EnergySourceScript>() is { } source) source.SetDepleted();
            else Log.Error($"There is no control point \"{checkpointName}\" to deplete");
        }

        /// <summary>Appends the player's refineries to the list.</summary>
        public static void CollectPlayerRefineries(string playerName, List<TargetableBehaviour> refineries)
        {
            foreach (var unit in UniqueGameObjects.GetWorld()!.GetPlayerUnits(playerName))
                if (unit.Get<CheckpointStructureScript>() != null) refineries.Add(unit);
        }
    }

    private static void Build(string refineryId, TowerType type)
    {
        var player = GenericLogic.MainPlayer;
        if (player == null || player.actionsConfiguration is not { Exists: true } own) return;
        if (ArmyPlayerController.GetTowerTemplateName(type) is { } name && own.playerConfigData.GetTemplate(name) is { } template)
            GenericLogic.BuildTowerInCheckpoint(refineryId, template);
        else Log.Error($"The player has no tower {type}", player);
    }

    private static T? FindRefinery<T>(string refineryId) where T : CheckpointStructureScript
    {
        var found = SceneObject.Find(refineryId);
        var refinery = found == null ? null : found.Get<T>();
        if (refinery == null) Log.Error($"There is no refinery \"{refineryId}\"");
        return refinery;
    }
}
