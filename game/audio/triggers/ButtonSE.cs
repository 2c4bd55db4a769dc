/*
 * Plays a sound on press and another on click, each by a number that can be changed for this
 * button. OnPointerDown remembers whether the button could be used, and OnPointerClick needs that
 * to choose between the click and the error sound. A click that has a sound also marks the frame,
 * which IsHeard reports to other code.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>Gives a button its sounds: one when pressed, one when clicked, and one when it refuses.</summary>
public sealed class ButtonSE : Component, IPointerDown, IPointerClick
{
    /// <summary>The sounds' own numbers.</summary>
    public enum SEType
    {
        None = 0,
        ApplyDown = 1,
        Cancel = 2,
        Error = 3,
        TabSwitching = 4,
        PopOver = 6,
        ApplyMore = 9,
        RaiseAndLower = 12,
        ApplyClick = 13,
        ArrowClick = 14,
        ValueSlider = 15,
        TalkTap = 17,
        TitleStartTap = 22,
        ScreenRotationButton = 14000,
        FacilityDecoEditApply = 15000,
    }

    const int IDNone = 0;

    /// <summary>
    /// Shared by all buttons, so it tells of a click on whichever one it was.
    /// </summary>
    static int answeredFrame;

    public Button? button;
    public SEType defaultDownSE = SEType.ApplyDown;
    public SEType defaultClickSE = SEType.ApplyClick;
    public SEType defaultErrorSE = SEType.Error;

    int buttonDownSEID, buttonClickSEID, errorSEID;
    bool isInteractableWhenDown;

    /// <summary>The player has just heard a button: what it does needs no sound of its own for having been asked.</summary>
    public static bool IsHeard => answeredFrame == Clock.Frame;

    protected override void OnCreate()
    {
        // The defaults are copied once, so changing them later has no effect; the Change methods
        // do that.
        button ??= Get<Button>();
        (buttonDownSEID, buttonClickSEID, errorSEID) = ((int)defaultDownSE, (int)defaultClickSE, (int)defaultErrorSE);
    }

    public void ChangeButtonDownSE(int seId) => buttonDownSEID = seId;
    public void ChangeButtonDownSE(SEType type) => buttonDownSEID = (int)type;
    public void ChangeButtonClickSE(int seId) => buttonClickSEID = seId;
    public void ChangeButtonClickSE(SEType type) => buttonClickSEID = (int)type;
    public void ChangeErrorSE(int seId) => errorSEID = seId;
    public void ChangeErrorSE(SEType type) => errorSEID = (int)type;

    public void OnPointerDown(PointerEvent e)
    {
        if (button is not { Enabled: true })
            return;
        // An unusable button is silent on press, and the refusal is heard with the click.
        isInteractableWhenDown = button.Interactable;
        if (isInteractableWhenDown)
            Sound(buttonDownSEID);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (button is not { Enabled: true })
            return;
        // If the button becomes unusable between press and click, the click still counts as
        // accepted; the error needs it unusable at both moments.
        var id = isInteractableWhenDown || button.Interactable ? buttonClickSEID : errorSEID;
        // A click whose sound is None leaves the mark alone, so IsHeard doesn't claim a sound that
        // wasn't asked for.
        if (id > IDNone)
            answeredFrame = Clock.Frame;
        Sound(id);
    }

    static void Sound(int id)
    {
        if (id > IDNone)
            SoundEffects.Play(id);
    }
}
