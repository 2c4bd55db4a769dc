/*
 * Points at things in two ways. A single arrow goes with the hole: ShowArrow settles its
 * direction, poses it through arrows and keeps its data, by which OnUpdate shows or hides it until
 * HideArrow. Further arrows come from a pool: AddMultiArrow takes a blank one and tags it with an
 * identifier, UpdateMultiArrowData moves those with that tag, and AllHiddenMultiArrow makes the
 * whole pool blank again. HideArrow ends both kinds, so a spotlight without an arrow clears the
 * pool as well.
 */
using Engine.UI;

namespace Mewkin2;

// What points at things.
public sealed partial class TutorialUI
{
    public enum ArrowDirection
    {
        /// <summary>Wherever there is more room.</summary>
        Auto = 0,
        Up = 1,
        Down = 2,
        Right = 3,
        Left = 4,
    }

    /// <param name="direction">On which side of the target, and so where to.</param>
    /// <param name="degree">Turns it; 0 leaves it as it is.</param>
    /// <param name="offsetPosition">From its usual place.</param>
    /// <param name="needReset">Begins with its usual pose.</param>
    /// <param name="isMulti">One of several.</param>
    /// <param name="isReverse">Mirrored.</param>
    public sealed class ArrowData(
        ArrowDirection direction, float degree, Vector3? offsetPosition, bool needReset = true, bool isMulti = false,
        bool isReverse = false)
    {
        public ArrowDirection ArrowDirection => direction;
        public float Degree => degree;
        public Vector3? OffsetPosition => offsetPosition;
        public bool NeedReset => needReset;
        public bool IsMulti { get; set; } = isMulti;
        public bool IsReverse => isReverse;
    }

    /// <summary>One of several arrows. A blank one waits to be used again.</summary>
    public sealed class MultiArrowData(TutorialUIArrow arrow)
    {
        public TutorialUIArrow Arrow { get; } = arrow;
        public string Identifier = "";
        public bool IsBlank = true;
    }

    public SceneObject arrowParent = null!;

    /// <summary>Each holds its picture.</summary>
    public TutorialArrowSet arrows = null!;

    public Transform multiArrowRoot = null!;

    readonly List<MultiArrowData> multiArrowDataList = [];
    /// <summary>
    /// While this is set, OnUpdate switches arrowParent on and off by IsCovered.
    /// </summary>
    ArrowData? currentArrowData;

    public SceneObject ArrowParent => arrowParent;

    public void ShowArrow(ArrowDirection direction, float degree, Vector3? offsetPosition, bool needReset, bool reverseArrow)
        => ShowArrow(new ArrowData(direction, degree, offsetPosition, needReset, isReverse: reverseArrow));

    public void ShowArrow(ArrowData data)
    {
        // Show changes only what the data asks for, so without this an offset, a turn or a
        // mirroring from the arrow before would stay.
        if (data.NeedReset)
            ResetArrow();
        var direction = data.ArrowDirection;
        // Needs the hole's target to be set first, as OpenHole does. On a screen 1000 high, a
        // centre at 700 gives Up and one at exactly 500 gives Down.
        if (direction == ArrowDirection.Auto)
            direction = IsUp(unmaskRect.Owner.RectTransform) ? ArrowDirection.Up : ArrowDirection.Down;
        unmaskRect.Owner.SetActiveCheck(true);
        arrowParent.SetActiveCheck(true);
        arrows.Show(direction, data);
        currentArrowData = data;
    }

    public void ResetArrow() => arrows.Reset();

    public void HideArrow()
    {
        arrowParent.SetActiveCheck(false);
        AllHiddenMultiArrow();
        // Otherwise OnUpdate would switch arrowParent on again.
        currentArrowData = null;
        SetEnableScrollButton(false);
    }

    /// <summary>In the upper half of the screen.</summary>
    public static bool IsUp(RectTransform target)
        => Canvas.ToScreen(target, target.TransformPoint(new Vector3(target.Rect.Center, 0))).Y > Display.Height / 2f;

    /// <summary>
    /// Takes the first blank arrow and makes a new one only when none is left, so the pool grows to
    /// the largest number in use at once. Several arrows may share an identifier.
    /// </summary>
    public MultiArrowData GetBlankMultiArrow(string identifier)
    {
        if (multiArrowDataList.Find(static entry => entry.IsBlank) is not { } blank)
            multiArrowDataList.Add(
                blank = new MultiArrowData(Assets.Load<Template>(MultiArrowResourcePath).Instantiate<TutorialUIArrow>(multiArrowRoot)));
        (blank.Identifier, blank.IsBlank) = (identifier, false);
        blank.Arrow.Owner.SetActiveCheck(true);
        return blank;
    }

    public void AddMultiArrow(ArrowData data, Rect place, string identifier) => GetBlankMultiArrow(identifier).Arrow.Setup(data, place);

    /// <summary>
    /// The point is projected once, so an arrow on something that moves needs UpdateMultiArrowData
    /// to follow it.
    /// </summary>
    public void AddMultiArrow(ArrowData data, Vector3 worldPosition, string identifier)
        => GetBlankMultiArrow(identifier).Arrow.Setup(data, TutorialManager.WorldObjectToScreenPos(worldPosition));

    public void UpdateMultiArrowData(Rect place, string identifier) => Each(identifier, arrow => arrow.UpdateRect(place));

    public void UpdateMultiArrowData(Vector3 worldPosition, string identifier)
        => Each(identifier, arrow => arrow.UpdatePosition(TutorialManager.WorldObjectToScreenPos(worldPosition)));

    /// <summary>
    /// Does nothing when no arrow in use has the identifier.
    /// </summary>
    void Each(string identifier, Action<TutorialUIArrow> change)
    {
        foreach (var entry in multiArrowDataList)
            if (!entry.IsBlank && entry.Identifier == identifier)
                change(entry.Arrow);
    }

    public void AllHiddenMultiArrow()
    {
        foreach (var entry in multiArrowDataList)
        {
            // The pose has to go here, since AddMultiArrow doesn't reset the arrow it takes.
            entry.Arrow.Reset();
            (entry.Identifier, entry.IsBlank) = ("", true);
        }
    }
}
