using Engine.UI;

namespace Mewkin2;

/// <summary>A place of a house, with who works there and a way to take them out.</summary>
public sealed class UIPlacementWorker : Component
{
    public SceneObject emptyRoot = null!, takenRoot = null!;
    public UIMewkinManekin face = null!;
    public Button removeButton = null!;

    Action? onRemove;

    /// <param name="mewkin">None while the place is free.</param>
    /// <param name="onRemove">None where somebody must stay.</param>
    public void Setup(PlayerMewkin? mewkin, Action? onRemove)
    {
        this.onRemove = onRemove;
        removeButton.Owner.SetActive(onRemove is not null);
        emptyRoot.SetActive(mewkin is null);
        takenRoot.SetActive(mewkin is not null);
        if (mewkin is not null)
            face.Setup(mewkin);
    }

    public void OnClickRemove() => onRemove?.Invoke();
}
