namespace Quellmarch.Game.Tests.Enemies;

/// <summary>Machines.</summary>
public sealed class WildBattleTests() : WildBattle("wrecks",
    "peripheral/oculus", "peripheral/slavebot", "peripheral/shocker", "peripheral/spammer", "peripheral/system_monitor", "peripheral/access_control",
    "peripheral/surgeprotector", "peripheral/taskmaster", "peripheral/supressor", "peripheral/overseer", "army/ranger", "army/gunner");
