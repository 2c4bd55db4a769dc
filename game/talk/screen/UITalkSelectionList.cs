/*
 * Lays out the answers of a choice as buttons, on two places or on three. `Init` picks the places
 * by the number of answers and copies a template button for them; the caller then works with
 * `ButtonList` and ends with `Clear`, which destroys the copies.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>Two answers have other places than three.</summary>
public sealed class UITalkSelectionList : Component
{
    [Serializable]
    public sealed class TwoChoice
    {
        public RectTransform Left = null!, Right = null!;
    }

    [Serializable]
    public sealed class ThreeChoice
    {
        public RectTransform Left = null!, Middle = null!, Right = null!;
    }

    public TwoChoice twoChoiceParent = new();
    public ThreeChoice threeChoiceParent = new();

    /// <summary>By the icon type of the answers.</summary>
    public UISelectButton[] selectButtonObjs = [];

    public List<UISelectButton> ButtonList { get; set; } = [];

    RectTransform[] Places(int count) => count <= 2
        ? [twoChoiceParent.Left, twoChoiceParent.Right]
        : [threeChoiceParent.Left, threeChoiceParent.Middle, threeChoiceParent.Right];

    /// <summary>There is room for three.</summary>
    public void Init(CmdSelect selectList, Action<CmdSelect.SelectorInfo?> onSelect)
    {
        // Emptying the list destroys no button, so `Clear` has to come before a second `Init`.
        ButtonList.Clear();
        var selections = selectList.Selection;
        var template = selectButtonObjs[0];
        // `Zip` stops at the shorter side: a single answer takes Left, and a fourth one would get
        // no button.
        foreach (var (place, selection) in Places(selections.Count).Zip(selections))
        {
            // An icon type without a template keeps that of the answer before: with three
            // templates, types 1 and 7 both give template 1.
            template = selectButtonObjs.ElementAtOrDefault(selection.IconType) ?? template;
            var button = Utility.Instantiate(template, place);
            button.Owner.SetActive(true);
            button.Setup(selection, onSelect);
            ButtonList.Add(button);
        }
    }

    public void Clear()
    {
        foreach (var button in ButtonList)
            Utility.DestroySceneObject(button);
        ButtonList.Clear();
    }

    public void AddAnchoredPosition(float x, float y)
    {
        // The places move, not the buttons, so the shift also holds for the next `Init` until the
        // opposite amount is added.
        foreach (var place in Places(2).Concat(Places(3)))
            place.AnchoredPosition += new Vector2(x, y);
    }
}
