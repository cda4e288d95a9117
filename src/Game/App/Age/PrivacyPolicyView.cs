using System.Globalization;
using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>Asks for the month and year of the player's birth.</summary>
public sealed class PrivacyPolicyView : WindowViewAnimated
{
    public Button okButton = null!;
    public DropDown dropdownYear = null!, dropdownMonth = null!;
    public int yearsQuantityFromActualDate = 100;

    private readonly int thisYear = DateTime.Now.Year; // stored, so that it doesn't change if the player answers after midnight
    private Action<PrivacyPolicyView>? confirmationCallback;

    public int Month => dropdownMonth.Index + 1;

    public int Year => thisYear - dropdownYear.Index;

    public void Show(Action<PrivacyPolicyView> confirmed)
    {
        confirmationCallback = confirmed;
        OpenWindow();
    }

    public void SetPrivacyPolicyDropdownMonth(int month) => dropdownMonth.Index = month - 1;

    public void SetPrivacyPolicyDropdownYear(int year) => dropdownYear.Index = thisYear - year;

    protected override void OnCreate()
    {
        dropdownYear.Options = [.. Enumerable.Range(0, yearsQuantityFromActualDate + 1).Select(age => Text(thisYear - age))];
        dropdownMonth.Options = [.. Enumerable.Range(1, 12).Select(Text)];
        SetPrivacyPolicyDropdownYear(thisYear);
        SetPrivacyPolicyDropdownMonth(DateTime.Now.Month);
        okButton.Clicked.Add(OnOkButtonClick);
    }

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    private void OnOkButtonClick()
    {
        var confirmed = confirmationCallback;
        confirmationCallback = null;
        confirmed?.Invoke(this);
        Close();
    }
}
