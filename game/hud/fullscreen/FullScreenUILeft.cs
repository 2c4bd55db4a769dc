using Engine.UI;
using Vorneth.CanvasUIExtension;
using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>The guide at the frame's side: a Mewkin, its words, and a wall on which the top screen may put up something.</summary>
public sealed class FullScreenUILeft : Component
{
    public enum WallType
    {
        Hide = 0,
        ShowShort = 1,
        ShowLong = 2,
    }

    /// <summary>Which of the balloons.</summary>
    public enum BalloonType
    {
        Normal = 0,
        Small = 1,
    }

    [Serializable]
    public sealed class NPCBalloon
    {
        public SceneObject parent = null!;
        public Label balloonText = null!;
    }

    /// <summary>A board that comes and goes with what is put up on it.</summary>
    [Serializable]
    public sealed class Wall
    {
        public UITransitionTweenAnimation transition = null!;
        public RectTransform content = null!;

        /// <summary>What hangs there stays until the board is out of sight.</summary>
        public void Hide()
        {
            if (transition.CanHide)
                transition.Hide(Clear);
        }

        public void Show(Transform? root)
        {
            if (root is not null)
            {
                Clear();
                root.SetParent(content, keepWorld: false);
                // As high as it is wide, whatever the board does to it.
                root.LocalScale = Vector3.One;
                root.LocalScale = new Vector3(1, root.LossyScale.X / root.LossyScale.Y, 1);
            }
            if (transition.CanShow)
                transition.Show();
        }

        void Clear()
        {
            foreach (var child in content.Children.ToArray())
                child.Owner.Destroy();
        }
    }

    public Wall wallShort = null!, wallLong = null!;

    /// <summary>The guide keeps silent.</summary>
    public bool isHideBalloon;

    public NPCCapture? npcCapture;

    /// <summary>None while it is still on its way.</summary>
    public UniqueNPC? Npc => npcCapture?.Npc;

    /// <summary>In the order of <see cref="BalloonType"/>.</summary>
    public NPCBalloon[] balloons = [];

    protected override void OnCreate()
    {
        if (npcCapture is not null)
            npcCapture.OnSetup += static npc => npc.Director?.Play(
                ServiceLocator<ICharaManager>.Instance.Resource!.SequenceHappyJump!, PlayerMode.None);
        HideBalloon();
    }

    protected override void OnStart()
    {
        // The room beside a notch belongs to the panel, too.
        var inset = SafeAreaUtility.GetSafeArea().Min.X / Display.Size.X;
        if (Transform is RectTransform rect && rect.Parent is RectTransform frame)
            rect.SizeDelta += new Vector2(inset * frame.Rect.Size.X, 0);
    }

    public void SetupWall(WallType type, Transform? root)
    {
        if (type == WallType.ShowShort)
            ShowWallShort(root);
        else if (type == WallType.ShowLong)
            ShowWallLong(root);
        else
            HideWall();
    }

    void HideWall()
    {
        wallShort.Hide();
        wallLong.Hide();
    }

    void ShowWallShort(Transform? root)
    {
        wallLong.Hide();
        wallShort.Show(root);
    }

    void ShowWallLong(Transform? root)
    {
        wallShort.Hide();
        wallLong.Show(root);
    }

    public void SetupBalloon(BalloonType type, string text)
    {
        HideBalloon();
        if (isHideBalloon)
            return;
        var balloon = balloons[(int)type];
        balloon.parent.SetActiveCheck(true);
        balloon.balloonText.Text = text;
    }

    public void HideBalloon()
    {
        foreach (var balloon in balloons)
            balloon.parent.SetActiveCheck(false);
    }
}
