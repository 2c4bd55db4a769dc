using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A place to which friends or the ship can go. Chosen, it comes forward; chosen again, it goes back.</summary>
public sealed class UIExpeditionLocationItem : Component
{
    const float MoveTime = 0.2f;

    public UIThumbnailBase locationIcon = null!;
    public Button? btn;
    public float SelectedScale = 1.08f, SelectedRotationZ = 4f;
    public SceneObject lockRoot = null!;

    /// <summary>Around the chosen one.</summary>
    public SceneObject frame = null!;
    public Label lockLvText = null!;
    public Label? nameText;

    Action<ITripDestination?>? onSelected;
    ITripDestination? place;
    Tween? scaling, turning;
    bool currentSelected;

    public void Setup(ITripDestination? place, Action<ITripDestination?>? onSelected)
    {
        Owner.SetActive(place is not null);
        if (place is null)
            return;
        (this.place, this.onSelected) = (place, onSelected);
        nameText?.Text = place.Name;
        var isLocked = ServerDataManager.I.UserArea.Level < place.NeedUserLevel;
        lockRoot.SetActive(isLocked);
        lockLvText.Text = $"Lv.{place.NeedUserLevel}";
        btn?.Interactable = !isLocked;
        LoadIcon(place).Forget();
    }

    async Task LoadIcon(ITripDestination place)
    {
        var icon = await ServiceLocator<IContentLoader>.Instance.FindAsync<Engine.Rendering.Sprite>(place.GetIconPath());
        if (this.IsAlive() && place == this.place)
            locationIcon.SetIcon(icon);
    }

    public void OnClickButtonListener() => onSelected?.Invoke(currentSelected ? null : place);

    public void SetSelectedFlag(ITripDestination? chosen)
    {
        var isSelected = chosen is not null && chosen == place;
        if (isSelected == currentSelected)
            return;
        currentSelected = isSelected;
        frame.SetActive(isSelected);
        if (isSelected)
            Transform.SetAsLastSibling();
        scaling?.Kill();
        turning?.Kill();
        var from = Transform.LocalEuler.Z > 180f ? Transform.LocalEuler.Z - 360f : Transform.LocalEuler.Z;
        var to = isSelected ? SelectedRotationZ : 0f;
        scaling = Transform.ScaleTo(isSelected ? SelectedScale : 1f, MoveTime)
            .Ease(isSelected ? Engine.Ease.OutBounce : Engine.Ease.OutQuad).EndWith(this);
        turning = Tweens.FromTo(from, to, MoveTime, angle => Transform.LocalEuler = new Vector3(0, 0, angle))
            .Ease(Engine.Ease.OutQuad).EndWith(this);
    }
}
