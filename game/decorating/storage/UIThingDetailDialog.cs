using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>
/// What the details of everything that can be put up have in common: its picture and
/// name, how many there are, and the button that puts it up.
/// </summary>
public abstract class UIThingDetailDialog<TParam> : AppStackableUIBase<TParam>, ILookUpScreen where TParam : class
{
    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public UIThumbnailBase thumbnail = null!;
    public Label nameText = null!;

    /// <summary>Of all that the player has, how many are in storage.</summary>
    public Label itemAmountRemaining = null!;

    public Button buildBtn = null!;

    /// <summary>Leads to where it stands. In the place of the other button as long as none is in storage.</summary>
    public Button lookBtn = null!;

    public override UITransitionBase GetTransition() => transition;

    protected void Show(TextIdGame title, IIconRecord thing, string name)
    {
        window.Setup(Text(title), null, null, () => OnEscape(null));
        thumbnail.SetIcon(thing);
        nameText.Text = name;
    }

    /// <param name="isOffered">Otherwise there is nothing to do but read.</param>
    /// <param name="canBuild">One of them waits for it.</param>
    /// <param name="canLook">One of them stands here.</param>
    protected void OfferToBuild(bool isOffered, bool canBuild, bool canLook)
    {
        // With its line: nothing is left below the words.
        buildBtn.Transform.Parent!.Owner.SetActiveCheck(isOffered);
        buildBtn.Interactable = canBuild;
        buildBtn.Owner.SetActiveCheck(canBuild || !canLook);
        lookBtn.Owner.SetActiveCheck(canLook && !canBuild);
    }
}
