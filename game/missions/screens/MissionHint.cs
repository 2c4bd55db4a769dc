/*
 * Presents a mission's hint either as plain text or as text with a button that leads somewhere.
 * Show picks the layout from the hint's destination and from what UIOpen says about reaching it,
 * and hands over to one of two setup methods. Each of these switches both roots, so the layout of
 * an earlier hint doesn't stay behind. The caption of the button comes from GetButtonText, which
 * needs nothing but the destination and the server data, and so can be called without an instance.
 */
using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>What a mission's hint says and where it leads, for every screen that shows one.</summary>
[Serializable]
public sealed class MissionHint
{
    /// <summary>A button for some of the places.</summary>
    [Serializable]
    public sealed class TransitionTypeData
    {
        /// <summary>
        /// Compared with the destination's type. An entry that lacks it has its button switched
        /// off, so a destination found in no entry shows its text without a button.
        /// </summary>
        public List<TransitionDestinationType> Types = [];
        public Button Button = null!;
        public Label? ButtonText;
    }

    public SceneObject hintRoot = null!, hintRootWithTransition = null!;
    public Label hintText = null!, hintTextWithTransition = null!;
    public TransitionTypeData[] dataList = [];

    public void Hide()
    {
        hintRoot.SetActive(false);
        hintRootWithTransition.SetActive(false);
    }

    /// <param name="hint">None hides it all.</param>
    /// <param name="onClick">The player wants to go there.</param>
    public void Show(Hint? hint, Action onClick)
    {
        // The order matters: the second test catches both a missing setting and one of type None,
        // so way is a real destination in the branches below it. CanLead then decides between
        // button and plain text.
        if (hint is null)
            Hide();
        else if (hint.TransitionSetting is not { Type: not TransitionDestinationType.None } way)
            SetupWithoutTransition(hint.Message);
        else if (UIOpen.CanLead(way))
            SetupWithTransition(hint, way, onClick);
        else
            SetupWithoutTransition(TellOtherwise(hint));
    }

    /// <summary>Where there is no way from here.</summary>
    static string TellOtherwise(Hint hint)
        => string.IsNullOrEmpty(hint.CannotTransitionMessage) ? hint.Message : hint.CannotTransitionMessage;

    void SetupWithoutTransition(string message)
    {
        hintRoot.SetActive(true);
        hintRootWithTransition.SetActive(false);
        hintText.Text = message;
    }

    void SetupWithTransition(Hint hint, TransitionSetting way, Action onClick)
    {
        // Here the button is certain and just the wording is open: CanLead has already agreed,
        // while CanTransition may still refuse, and then the hint's other message is taken if it
        // has one.
        hintRoot.SetActive(false);
        hintRootWithTransition.SetActive(true);
        // Whoever is led to another island hears which one.
        hintTextWithTransition.Text = UIOpen.CanTransition(way) ? hint.Message : TellOtherwise(hint);
        foreach (var data in dataList)
        {
            var leadsThere = data.Types.Contains(way.Type);
            data.Button.Owner.SetActive(leadsThere);
            if (!leadsThere)
                continue;
            data.Button.Click.Add(onClick);
            if (data.ButtonText is not null)
                data.ButtonText.Text = GetButtonText(way);
        }
    }

    /// <summary>
    /// Parameter is text and is read as an id where a place needs one. For a fixed area facility,
    /// text that isn't a number gives no site, and the caption ends as the one for looking.
    /// </summary>
    public static string GetButtonText(TransitionSetting way) => way.Type switch
    {
        TransitionDestinationType.MissionList => Text(TextIdMissionUI.HintButtonText_Mission),
        TransitionDestinationType.Facility => GetFacilityButtonText(way.Parameter),
        TransitionDestinationType.DismantlingObject or TransitionDestinationType.RemovalObject => Text(TextIdMissionUI.HintButtonText_Look),
        TransitionDestinationType.Expedition => Text(TextIdMissionUI.HintButtonText_Expedition),
        TransitionDestinationType.FixedAreaFacility => GetFixedAreaFacilityButtonText(
            int.TryParse(way.Parameter, out var id) ? ServerDataManager.I.FixedAreaFacility.Get(id) : null),
        TransitionDestinationType.Fishing => Text(TextIdMissionUI.HintButtonText_Fishing),
        TransitionDestinationType.Shipping => Text(TextIdMissionUI.HintButtonText_Shipping),
        _ => Text(TextIdMissionUI.HintButtonText_Default),
    };

    /// <summary>Houses that are only repaired have a name of their own by then.</summary>
    static string GetFacilityButtonText(string? parameter)
        => int.TryParse(parameter, out var id)
            && FixedAreaFacility.GetByAfterObject(FixedAreaFacilityAfterObjectType.Facility, id) is not null
            ? GetNamed(id) ?? Text(TextIdMissionUI.HintButtonText_Facility) : Text(TextIdMissionUI.HintButtonText_Facility);

    /// <summary>
    /// A site can turn into several things; the one whose type has the highest enum value names the
    /// button. A missing site, a missing list, or a type not listed here ends in the caption for
    /// looking.
    /// </summary>
    static string GetFixedAreaFacilityButtonText(FixedAreaFacility? site) => site?.AfterObjects?.MaxBy(static after => after.Type) switch
    {
        { Type: FixedAreaFacilityAfterObjectType.Facility } after => GetNamed(after.AfterObjectId)
            ?? Text(TextIdMissionUI.HintButtonText_Look),
        { Type: FixedAreaFacilityAfterObjectType.Expedition } => Text(TextIdMissionUI.HintButtonText_Expedition),
        { Type: FixedAreaFacilityAfterObjectType.Fishing } => Text(TextIdMissionUI.HintButtonText_Fishing),
        { Type: FixedAreaFacilityAfterObjectType.Shipping } => Text(TextIdMissionUI.HintButtonText_Shipping),
        _ => Text(TextIdMissionUI.HintButtonText_Look),
    };

    /// <summary>
    /// Null leaves the fallback to the caller, and the two differ: GetFacilityButtonText takes the
    /// general facility caption, GetFixedAreaFacilityButtonText the one for looking.
    /// </summary>
    static string? GetNamed(int facilityId)
        => ServerDataManager.I.Facility.Get((TypeOfIFacility.Facility, facilityId)) is { } facility
            ? Text(TextIdMissionUI.HintButtonText_FixedAreaFacility, facility.Name)
            : null;
}
