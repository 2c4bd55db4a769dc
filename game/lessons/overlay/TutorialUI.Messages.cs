namespace Mewkin2;

// Somebody speaks.
public sealed partial class TutorialUI
{
    /// <summary>How the one who speaks feels. The balloon looks the same so far.</summary>
    public enum FaceType
    {
        Normal = 0,
        Sad = 1,
    }

    /// <summary>Without and with the name of who speaks.</summary>
    public UIMessage normalMessageWindow = null!, npcMessageWindow = null!;

    /// <summary>Looks over the balloon of the one who speaks.</summary>
    [Serializable]
    public sealed class Face
    {
        public string Speaker = "";
        public SceneObject Picture = null!;
    }

    public Face[] faces = [];

    UIMessage? currentMessageWindow;
    bool isShowingMessage, isPlayingMessage;

    public bool IsPlayingMessage => isPlayingMessage || currentMessageWindow is { IsAnimationPlay: true };

    /// <summary>The balloon is there, whether or not its words are.</summary>
    public bool IsShowMessageBalloon => isShowingMessage;

    public void ShowMessage(string name, string message, int npcId = 0, FaceType faceType = FaceType.Normal, bool isHideIcon = false)
    {
        var window = string.IsNullOrEmpty(name) ? normalMessageWindow : npcMessageWindow;
        if (currentMessageWindow != window)
        {
            normalMessageWindow.Owner.SetActiveCheck(false);
            npcMessageWindow.Owner.SetActiveCheck(false);
            currentMessageWindow = window;
        }
        window.Owner.SetActiveCheck(true);
        foreach (var face in faces)
            face.Picture.SetActiveCheck(face.Speaker == name);
        if (!isShowingMessage || window.Transition.CanShow)
            window.Transition.Show();
        isShowingMessage = true;
        SoundEffects.Play(SE_ID.UI_TalkBaseUp);
        window.Init(name, message, BalloonID.NORMAL, isHideIcon);
        window.PlayAnimation(null);
    }

    public void HideMessage(Action? onComplete)
    {
        if (!isShowingMessage || currentMessageWindow.OrNull() is not { } window)
        {
            onComplete?.Invoke();
            return;
        }
        isShowingMessage = false;
        window.ResetMessage(isForceResetName: true);
        SoundEffects.Play(SE_ID.UI_TalkBaseDown);
        window.Transition.Hide(() =>
        {
            // Somebody may speak again already.
            if (!isShowingMessage)
            {
                window.Owner.SetActiveCheck(false);
                currentMessageWindow = null;
            }
            onComplete?.Invoke();
        });
    }

    /// <returns>Whether the next line may come. A line that is still on its way comes at once instead.</returns>
    public bool MoveNextMessage()
    {
        if (currentMessageWindow is not { } window || window.IsBlockedTap())
            return false;
        if (!window.IsAnimationPlay)
            return true;
        window.AnimationSkip();
        return false;
    }
}
