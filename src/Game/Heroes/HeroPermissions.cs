namespace Quellmarch.Heroes;

/// <summary>What a stage allows a hero to do, whether the request comes from his panel, his ring or a key.</summary>
public sealed class HeroPermissions
{
    private readonly HashSet<int> allowedPowers = []; // only used while the others are forbidden
    private bool arePowersForbidden, mustStay, mustStayForGood;

    public bool MayGoHome => !mustStay && !mustStayForGood;

    public bool MayUse(int power) => !arePowersForbidden || allowedPowers.Contains(power);

    public void AllowPowers() => arePowersForbidden = false;

    public void AllowPower(int power) => allowedPowers.Add(power);

    public void ForbidPowers()
    {
        arePowersForbidden = true;
        allowedPowers.Clear();
    }

    public void AllowRecall() => mustStay = false;

    public void ForbidRecall() => mustStay = true;

    /// <summary>He can't go home anymore, even if it is allowed later.</summary>
    public void ForbidRecallForGood() => mustStayForGood = true;
}
