using Quellmarch.Settings;

namespace Quellmarch.Battlefield;

public partial class TargetableBehaviour : IConfigurationReceiver
{
    public virtual void OnConfiguration(Configuration configuration)
    {
        var vision = configuration.GetConfiguration("vision", null);
        if (vision != null) visionRange = vision.GetFloat("range");
        captureWeight = configuration.GetFloat("captureWeight", captureWeight);
        unitSize = (UnitSize)configuration.GetInt("unitSize", (int)unitSize);
        armyValue = configuration.GetFloat("armyValue", armyValue);
        movementSpaceType = (MovementSpaceType)configuration.GetInt("movementSpaceType", (int)MovementSpaceType.Ground);
        canBeInstakilled = configuration.GetBool("canBeInstakilled", true);
        rangeType = (TargetRangeType)configuration.GetInt("targetRangeType", (int)TargetRangeType.Ranged);
        notificationId = configuration.GetString("notificationId", null);
        targetType = (TargetType)configuration.GetInt("targetableType", (int)targetType);
        performanceData = configuration.GetFloat("_performanceCost", performanceData);
        unitWeight = configuration.GetInt("unitWeight", unitWeight);
        isAutotargetable = configuration.GetBool("autotargetable", isAutotargetable);
    }
}
