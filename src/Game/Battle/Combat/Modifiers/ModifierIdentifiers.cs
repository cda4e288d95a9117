namespace Quellmarch.Combat;

/// <summary>
/// The names of modifiers. Applying a modifier with the same name refreshes the existing one; a different name adds a new one.
/// Settings and content use these values, so they must not be changed.
/// </summary>
public static class ModifierIdentifiers
{
    public const string GenericFleeBehaviour = nameof(GenericFleeBehaviour);

    // Army.
    public const string ArmySniperDistributeTarget = nameof(ArmySniperDistributeTarget);
    public const string MasterDiplomatStun = nameof(MasterDiplomatStun);
    public const string ArmyGunnerBombStun = nameof(ArmyGunnerBombStun);
    public const string ArmyGunnerBombTarget = nameof(ArmyGunnerBombTarget);
    public const string ArmyGunnerRepairModifier = nameof(ArmyGunnerRepairModifier);
    public const string ArmyGunnerRepairTargetingModifier = nameof(ArmyGunnerRepairTargetingModifier);
    public const string ArmyMarineGrenadeTarget = nameof(ArmyMarineGrenadeTarget);
    public const string MasterDiplomatTargetModifier = nameof(MasterDiplomatTargetModifier);
    public const string MasterDiplomatShieldModifier = nameof(MasterDiplomatShieldModifier);
    public const string MasterDiplomatShieldAfterCooldownModifier = nameof(MasterDiplomatShieldAfterCooldownModifier);
    public const string MasterChannellerRayTargetingModifier = nameof(MasterChannellerRayTargetingModifier);
    public const string MasterChannellerInstakillModifier = nameof(MasterChannellerInstakillModifier);
    public const string MechaShellstormDistributeTargets = nameof(MechaShellstormDistributeTargets);
    public const string MechaShellstormToxicBarrelDamage = nameof(MechaShellstormToxicBarrelDamage);
    public const string MechaBrawlerDroneDistributeTarget = nameof(MechaBrawlerDroneDistributeTarget);
    public const string MarineLastStandModifier = nameof(MarineLastStandModifier);
    public const string MechaFlamewalkerFireDamage = "MechaFlamewalkerFire";
    public const string MasterChannellerRayAttackSlowModifier = "MasterChannellerRayAttackSlow";
    public const string TowerMinigunVulcanDamageSelf = nameof(TowerMinigunVulcanDamageSelf);
    public const string TowerMinigunRangeAttackSlow = nameof(TowerMinigunRangeAttackSlow);
    public const string TowerRocketClusterStun = nameof(TowerRocketClusterStun);
    public const string ArmyRadarAttackRangeBuff = nameof(ArmyRadarAttackRangeBuff);
    public const string ArmyRadarMark = nameof(ArmyRadarMark);
    public const string ArmyRadarVisionRangeBuff = nameof(ArmyRadarVisionRangeBuff);
    public const string ArmyMachinegunGroundEffectModifier = "ArmyMachinegunGroundEffect";

    // Heroes.
    public const string HeroMechaBleeding = nameof(HeroMechaBleeding);
    public const string HeroShatraMothershipStun = nameof(HeroShatraMothershipStun);
    public const string HeroShatraSpecialExtraDamage = nameof(HeroShatraSpecialExtraDamage);
    public const string HeroDuzevuSlamAttackStun = nameof(HeroDuzevuSlamAttackStun);
    public const string HeroDuzevuFireDamage = nameof(HeroDuzevuFireDamage);
    public const string HeroDuzevuTauntedEnemy = nameof(HeroDuzevuTauntedEnemy);
    public const string HeroDuzevuTauntDamageBuffEnemy = nameof(HeroDuzevuTauntDamageBuffEnemy);
    public const string HeroDuzevuTauntStunEnemy = nameof(HeroDuzevuTauntStunEnemy);
    public const string HeroDuzevuTauntDamageBuffAlly = nameof(HeroDuzevuTauntDamageBuffAlly);
    public const string HeroTankInfantryGrenadeTarget = nameof(HeroTankInfantryGrenadeTarget);
    public const string HeroSpaceshipMissileDistributeTargets = nameof(HeroSpaceshipMissileDistributeTargets);
    public const string HeroMercenaryBombCloudDamage = "MercenaryBombCloudDamageModifier";
    public const string HeroDrDiradDroneDistributeTarget = nameof(HeroDrDiradDroneDistributeTarget);
    public const string HeroDrDiradDroneHealing = nameof(HeroDrDiradDroneHealing);
    public const string HeroDrDiradDistributeDroneHealing = nameof(HeroDrDiradDistributeDroneHealing);
    public const string HeroParagonShield = nameof(HeroParagonShield);
    public const string HeroParagonShieldDamageBuff = nameof(HeroParagonShieldDamageBuff);
    public const string HeroParagonShieldHealingModifier = nameof(HeroParagonShieldHealingModifier);
    public const string HeroParagonSlowModifier = nameof(HeroParagonSlowModifier);
    public const string HeroParagonGhostModifier = nameof(HeroParagonGhostModifier);
    public const string HeroTankCloudDamageModifier = nameof(HeroTankCloudDamageModifier);
    public const string HeroTankCloudWeaknessModifier = nameof(HeroTankCloudWeaknessModifier);
    public const string HeroTankCloudReduceArmorModifier = nameof(HeroTankCloudReduceArmorModifier);
    public const string HeroZudarudDragonAreaModifier = nameof(HeroZudarudDragonAreaModifier);
    public const string HeroZudarudAuraCloneModifier = nameof(HeroZudarudAuraCloneModifier);
    public const string HeroZudarudAuraDragonsModifier = nameof(HeroZudarudAuraDragonsModifier);
    public const string HeroZudarudSpecialAuraDragonsModifier = nameof(HeroZudarudSpecialAuraDragonsModifier);
    public const string HeroZudarudDragonsSlowModifier = nameof(HeroZudarudDragonsSlowModifier);
    public const string HeroZudarudDragonsDamageBuffModifier = nameof(HeroZudarudDragonsDamageBuffModifier);
    public const string HeroZudarudSpecialArmorBuffModifier = nameof(HeroZudarudSpecialArmorBuffModifier);
    public const string HeroZudarudSpecialHealingModifier = nameof(HeroZudarudSpecialHealingModifier);
    public const string HeroRizerarRadiactiveAreaModfier = nameof(HeroRizerarRadiactiveAreaModfier);
    public const string HeroRizerarSlowModifier = nameof(HeroRizerarSlowModifier);
    public const string HeroRizerarHealModifier = nameof(HeroRizerarHealModifier);
    public const string HeroRizerarInvencibleModifier = nameof(HeroRizerarInvencibleModifier);
    public const string HeroGunslingerMolotovFireModifier = nameof(HeroGunslingerMolotovFireModifier);
    public const string HeroGunslingerColdModifier = nameof(HeroGunslingerColdModifier);
    public const string HeroGunslingerAcidModifier = nameof(HeroGunslingerAcidModifier);
    public const string HeroGunslingerFlashModifier = nameof(HeroGunslingerFlashModifier);
    public const string HeroGunslingerPowerShotsModifier = nameof(HeroGunslingerPowerShotsModifier);
    public const string HeroGunslingerPowerShotStunModifier = nameof(HeroGunslingerPowerShotStunModifier);
    public const string HeroGunslingerPowerShotDamageModifier = nameof(HeroGunslingerPowerShotDamageModifier);
    public const string HeroGunslingerArmorCrusherModifier = nameof(HeroGunslingerArmorCrusherModifier);
    public const string HeroGunslingerSpecialStunModifier = nameof(HeroGunslingerSpecialStunModifier);
    public const string HeroSparasSheepStunModifier = nameof(HeroSparasSheepStunModifier);
    public const string HeroSparasSheepSpecialStunModifier = nameof(HeroSparasSheepSpecialStunModifier);
    public const string HeroSparasWeaknessModifier = nameof(HeroSparasWeaknessModifier);
    public const string HeroSpaceshipArmorModifier = nameof(HeroSpaceshipArmorModifier);

    // Powers.
    public const string PowerFrostbiteFreezeModifier = nameof(PowerFrostbiteFreezeModifier);

    // Fellwright.
    public const string FellwrightBlightMotherAreaDamage = nameof(FellwrightBlightMotherAreaDamage);
    public const string FellwrightBossBlastAreaDamageHack = nameof(FellwrightBossBlastAreaDamageHack);

    // Peripherals.
    public const string PeripheralSystemMonitorHealing = nameof(PeripheralSystemMonitorHealing);
    public const string PeripheralSpeedlineSpeed = nameof(PeripheralSpeedlineSpeed);
    public const string PeripheralOculusTarget = nameof(PeripheralOculusTarget);
    public const string PeripheralSurgeProtectorTargetModifier = nameof(PeripheralSurgeProtectorTargetModifier);
    public const string PeripheralSurgeProtectorShieldModifier = nameof(PeripheralSurgeProtectorShieldModifier);
    public const string PeripheralSurgeProtectorAfterShieldCooldownModifier = nameof(PeripheralSurgeProtectorAfterShieldCooldownModifier);
    public const string PreipheralsSupressorUniqueTarget = nameof(PreipheralsSupressorUniqueTarget);
    public const string PreipheralsTentacleSlowModifier = nameof(PreipheralsTentacleSlowModifier);
    public const string PeripheralOverseerDistributeTargets = nameof(PeripheralOverseerDistributeTargets);

    // Raad.
    public const string RaadFireEffectModifier = nameof(RaadFireEffectModifier);
    public const string RaadBossSparkAreaModifier = nameof(RaadBossSparkAreaModifier);
    public const string RaadBossTotalRageDamage = nameof(RaadBossTotalRageDamage);
    public const string RaadIonTrooperShieldModifier = "RaadIonTrooperShield";
    public const string RaadIonTrooperPreShieldModifier = "RaadIonTrooperPreShield";
    public const string RaadIonTrooperEffectHealingModifier = "RaadIonTrooperEffectHealing";
    public const string RaadGyrodromeEffectHealingModifier = "RaadGyrodromeEffectHealing";
    public const string RaadGeonEnforcerVortexModifier = "RaadGeonEnforcerVortex";
    public const string RaadGeonEnforcerVortexStunModifier = "RaadGeonEnforcerVortexStun";
    public const string RaadGravityVehicleDamageModifier = "RaadGravityVehicleDamage";

    // Gaar and Fenrir, and their planet.
    public const string FengarKingHealingModifier = nameof(FengarKingHealingModifier);
    public const string GaarIceThrowerStunModifier = "GaarIceThrowerStun";
    public const string GaarIcyFloorSlowModifier = "GaarIcyFloorSlow";
    public const string FenrirAlphaTargetModifier = "FenrirAlphaTarget";
    public const string FenrirAlphaDamageBuffModifier = "FenrirAlphaDamageBuff";
    public const string FenrirDistributeTargetModifier = "FenrirDistributeATarget";
    public const string FenrirFearFireModifier = "FenrirFearFire";
    public const string BorealisSnowballFreezeModifier = "BorealisSnowballFreeze";
}
