using Quellmarch.Army;
using Quellmarch.Squads;

namespace Quellmarch.Scripting;

/// <summary>Sets what the player can deploy and build in this stage, by template name.</summary>
public static class PlayerActionsLogic
{
    private static readonly string[] towers = ["TowerMinigun", "TowerLaser", "TowerRocket"];
    private static readonly string[] armyUnits = GetSquads(SquadFamily.ARMY);
    private static readonly string[] mechas = GetSquads(SquadFamily.MECHA);
    private static readonly string[] masters = GetSquads(SquadFamily.PSY);

    extension(GenericLogic)
    {
        public static void SetTowersEnabled(ArmyPlayerController? player, bool active) => SetEnabled(player, towers, active);

        public static void SetArmyUnitsEnabled(ArmyPlayerController? player, bool active) => SetEnabled(player, armyUnits, active);

        public static void SetMechasEnabled(ArmyPlayerController? player, bool active) => SetEnabled(player, mechas, active);

        public static void SetMastersEnabled(ArmyPlayerController? player, bool active) => SetEnabled(player, masters, active);

        public static void SetAllActionsEnabled(ArmyPlayerController? player, bool active)
        {
            SetTowersEnabled(player, active);
            SetArmyUnitsEnabled(player, active);
            SetMechasEnabled(player, active);
            SetMastersEnabled(player, active);
        }

        /// <summary>The templates that a stage mode blocks. An unknown kind contains none.</summary>
        public static IReadOnlyList<string> GetPlayerActions(StageModeConfiguration.UnitBlock unitBlock) =>
            unitBlock.blockType == StageModeConfiguration.UnitBlockType.SpecificUnit ? [unitBlock.unit] : GetKind(unitBlock.unit) ?? [];

        /// <summary>All templates of a kind, or the single template of that name.</summary>
        public static IReadOnlyList<string> GetPlayerActions(string unitOrKind) => GetKind(unitOrKind) ?? [unitOrKind];

        public static void SetPlayerEnabledAction(ArmyPlayerController? player, string action, bool active)
        {
            if (player == null || player.actionsConfiguration is not { Exists: true } allowed) return;
            if (!allowed.SetEnabled(action, active)) Log.Error($"The player has no template \"{action}\"", player);
        }

        /// <summary>Allows everything that the stage has forbidden.</summary>
        public static void EnableAllPlayerActions(ArmyPlayerController? player)
        {
            if (player != null) player.EnableAllPlayerActions();
        }

        /// <summary>Allows only these and forbids everything else. The names are the same as in a story's "allowed".</summary>
        public static void EnableOnly(ArmyPlayerController? player, IEnumerable<string> unitsOrKinds)
        {
            if (player == null || player.actionsConfiguration is not { Exists: true } allowed) return;
            allowed.DisableAll();
            foreach (var action in unitsOrKinds.SelectMany(GetPlayerActions)) SetPlayerEnabledAction(player, action, true);
        }

        /// <summary>Changes this for the main player, and returns false if that player has no template of this name.</summary>
        public static bool SetEnabledSquad(string gameObjectName, bool enabled) =>
            GenericLogic.MainPlayer is { Exists: true } player
            && player.actionsConfiguration is { Exists: true } allowed && allowed.SetEnabled(gameObjectName, enabled);
    }

    private static string[] GetSquads(SquadFamily family) => Array.ConvertAll(SquadKind.Of(family), static kind => kind.Template);

    private static string[]? GetKind(string name) => name switch
    {
        "Towers" => towers,
        "ArmyUnits" => armyUnits,
        "Mechas" => mechas,
        "Masters" => masters,
        _ => null,
    };

    private static void SetEnabled(ArmyPlayerController? player, string[] actions, bool active)
    {
        if (player == null || player.actionsConfiguration is not { Exists: true } allowed) return;
        foreach (var action in actions) allowed.SetEnabled(action, active);
    }
}
