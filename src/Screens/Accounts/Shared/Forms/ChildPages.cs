using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Accounts;

/// <summary>The two pages that describe a child: first name and initial, then age and grade.</summary>
public abstract class ChildPages : FormPages
{
    public FormField inputFirstName, inputLastInitial;

    /// <summary>Kindergarten is the first grade of the list.</summary>
    public PopupList popupListAge, popupListGrade;

    public ChildDetails Child =>
        new(inputFirstName.Value, inputLastInitial.Value, popupListGrade.Index == 0 ? "K" : popupListGrade.Value, popupListAge.Value);

    protected string? FlawOfName => inputFirstName.Value == "" ? AccountRules.NoName : inputLastInitial.Value == "" ? "Initial cannot be empty." : null;

    protected string? FlawOfAgeAndGrade => popupListAge.Index < 0 ? "Please select your age." : popupListGrade.Index < 0 ? AccountRules.NoGrade : null;

    public override void Clear()
    {
        base.Clear();
        inputFirstName.Clear();
        inputLastInitial.Clear();
        popupListAge.Value = popupListGrade.Value = "";
        popupListAge.Label!.ShowTerm("Select age");
        popupListGrade.Label!.ShowTerm("Select grade");
    }
}

/// <summary>A parent describes a player, to make a new one or to claim a guest.</summary>
public sealed class PlayerPages : ChildPages
{
    protected override string? FlawOf(int page) => page == 0 ? FlawOfName : FlawOfAgeAndGrade;

    protected override void Passed(int page)
    {
        if (page == 0)
            TrackTolvEvent.TrackEvent(TrackTolvEvent.Category.PARENT_PORTAL, "Create Profile", "Submited FirstLastName");
    }
}
