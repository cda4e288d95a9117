using Quellmarch.Meta;

namespace Quellmarch.Services;

/// <summary>Knows whether the player is an adult according to local law. Players who haven't entered their age count as minors.</summary>
public interface IAgePolicyService
{
    bool HasPlayerAge();
    bool GetPlayerIsAdult();
    void SetPlayerAge(int age);

    /// <summary>The age of a person born in this month, counted from its last day.</summary>
    int CalculateYears(int month, int year);
}

public sealed class AgePolicyService(IGameManager gameManager) : IAgePolicyService
{
    public const string userIsAdultKey = "userIsAdultKey", userAgeBirthMonth = "userAgeBirthMonth", userAgeBirthYear = "userAgeBirthYear";
    public const string adultAgeByCountry = "adultAgeByCountry";
    public const int defaultMinAdultAge = 16;

    private const int DaysOfYear = 366; // in case of doubt, a day too young rather than too old

    public bool HasPlayerAge() => gameManager.UserSettings.HasKey(userIsAdultKey);

    public bool GetPlayerIsAdult()
    {
        var month = gameManager.UserSettings.LoadIntValue(userAgeBirthMonth, 0);
        var year = gameManager.UserSettings.LoadIntValue(userAgeBirthYear, 0);
        return IsAdult(month != 0 && year != 0 ? CalculateYears(month, year) : 0);
    }

    public void SetPlayerAge(int age) => gameManager.UserSettings.SaveBoolValue(userIsAdultKey, IsAdult(age));

    public int CalculateYears(int month, int year)
    {
        if (month is < 1 or > 12 || year is < 1 or > 9998) return 0;
        var days = (DateTime.Now - new DateTime(year, month, 1).AddMonths(1)).Days;
        return Math.Max(0, days / DaysOfYear);
    }

    private bool IsAdult(int age) => age >= gameManager.UserSettings.LoadIntValue(adultAgeByCountry, defaultMinAdultAge);
}
