using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

// The camera flies where the lesson wants to show something, a hand shows how it is done, and names become things on the field.
public sealed partial class TutorialManager
{
    const float Near = 0.1f, HandAngle = 50f;

    /// <summary>The lesson has the camera to itself until it gives it back, or ends.</summary>
    public void StopCamera()
    {
        if (CameraManager.IsValid)
            Holds.Take(CameraManager.I.Control, static () => CameraManager.I.Control.StopControl().Lasting());
    }

    public void ReleaseCamera()
    {
        if (CameraManager.IsValid)
            Holds.Release(CameraManager.I.Control);
    }

    /// <summary>Back to the usual view of the island.</summary>
    public void MoveCameraNormalize(float duration, Action? onComplete)
    {
        StopCamera();
        CameraManager.I.Control.Normalize(duration, onComplete);
    }

    /// <param name="moveSpeed">In units a second; 0 to be there at once.</param>
    /// <param name="targetPosition">Without one nothing moves.</param>
    /// <param name="offset">Added to the target.</param>
    /// <param name="distance">From there to the camera.</param>
    /// <param name="onComplete">Called on arrival.</param>
    /// <returns>None when the camera is there.</returns>
    public static Tween? MoveCamera(float moveSpeed, Vector3? targetPosition, Vector3 offset, float distance, Action? onComplete)
    {
        var control = CameraManager.I.Control;
        if (targetPosition + offset is not { } target
            || Math.Abs(control.Distance - distance) <= Near && Vector3.Distance(control.LookAtPosition, target) <= Near)
        {
            onComplete?.Invoke();
            return null;
        }
        if (!control.IsControlStop)
        {
            distance = Math.Clamp(
                distance, control.MainMinDistance,
                control.Area.OrNull()?.CurrentCameraSubSetting?.maxDistance ?? control.MainMaxDistance);
            target = control.ClampInBoundsPosition(target);
        }
        var way = Math.Max(2 * MathF.Sqrt(Math.Abs(control.Distance - distance)), Vector3.Distance(control.LookAtPosition, target));
        return control.MoveLookAtAndDistance(
            target, distance, moveSpeed > 0 ? way / moveSpeed : 0, Ease.InOutQuad, onComplete, autoXRotation: true,
            resetYRotation: true);
    }

    /// <summary>A hand that slides from point to point and fades.</summary>
    /// <param name="positions">In units of the overlay.</param>
    /// <param name="endOffset">The way on which it fades.</param>
    /// <param name="endDuration">Seconds from one point to the next.</param>
    public TweenSequence GetArrowAnimation(Vector2[] positions, Vector2? endOffset, float endDuration)
    {
        var (hand, place) = (UI!.MovableArrow, UI.MovableArrowRect);
        place.LocalEuler = new Vector3(0, 0, HandAngle);
        var sequence = new TweenSequence();
        sequence.Call(() => (hand.Color, place.AnchoredPosition) = (Color.White, positions[0]));
        for (var i = 0; i < positions.Length; i++)
            sequence.Append(Slide(place, positions[Math.Max(0, i - 1)], positions[i], endDuration));
        var fading = Tweens.FromTo(1f, 0f, endDuration, alpha => hand.Color = Color.White.WithAlpha(alpha)).Ease(Ease.Linear);
        if (endOffset is not { } offset)
            return sequence.Append(fading);
        return sequence.Append(Slide(place, positions[^1], positions[^1] + offset, endDuration)).Join(fading);
    }

    public static Tween Slide(RectTransform place, Vector2 from, Vector2 to, float duration)
        => Tweens.FromTo(from, to, duration, point => place.AnchoredPosition = point).Ease(Ease.Linear);

    /// <summary>Takes the hand over a farm: from its card, if there is one, across all plots.</summary>
    public TweenSequence? GetCollectFarmlandSAnimation(GridManager? farm, UIProductionPalletItem? palletItem, float speedScale)
    {
        if (farm is null || UI is null)
            return null;
        var way = farm.ProductionCells.OrderBy(static cell => cell.Transform.Position.X)
            .ThenBy(static cell => cell.Transform.Position.Z).Select(cell => WorldObjectToScreenPos(cell.Transform.Position));
        if (palletItem is not null)
            way = way.Prepend(RectTransformToScreenPos(palletItem.Owner.RectTransform));
        return way.ToArray() is { Length: > 0 } points ? GetArrowAnimation(points, null, 0.9f * speedScale) : null;
    }

    public async Task PlayFarmlandAnimation(GridManager farm, UIProductionPalletItem? palletItem)
    {
        var overlay = await OpenOverlay();
        if (GetCollectFarmlandSAnimation(farm, palletItem, 1) is { } sequence)
            overlay.PlayLoopTweenSequence(sequence);
    }

    public void StopFarmlandAnimation() => UI?.StopTweenSequence();

    /// <summary>Where the overlay has to put something that is to lie over a point of the field.</summary>
    public static Vector2 WorldObjectToScreenPos(Vector3 worldPosition)
        => CommonUI.I.Canvas.ScreenToLocalPosition(CameraManager.I.Main.OnScreen(worldPosition));

    /// <summary>The same for the middle of something of the interface.</summary>
    public static Vector2 RectTransformToScreenPos(RectTransform target)
        => CommonUI.I.Canvas.ScreenToLocalPosition(
            Engine.UI.Canvas.ToScreen(target, target.TransformPoint(new Vector3(target.Rect.Center, 0))));

    /// <summary>The house of that kind on the field.</summary>
    public static FacilityControlBase? GetFacility(int facilityId, TypeOfIFacility type = TypeOfIFacility.Facility)
    {
        if (facilityId < 0 || !FacilityManager.IsValid)
            return null;
        if (FacilityManager.I.GetFacilityByFacilityId(facilityId) is { } facility)
            return facility;
        return ServerDataManager.I.Facility.Get((type, facilityId)) is { FacilityType: (int)FacilityType.Store }
            ? FacilityManager.I.GetStoreControl()
            : null;
    }

    public static MewkinBase? GetMewkin(CharaSelectType type, int npcId, string charaName, int playerCharaId)
    {
        var charas = ServiceLocator<ICharaManager>.Instance;
        return type switch
        {
            CharaSelectType.NPC => charas?.GetUniqueNPCById(npcId),
            CharaSelectType.Chara => charas?.GetAllManekins().FirstOrDefault(mewkin => mewkin.Owner.Name == charaName),
            CharaSelectType.PlayerCharaId => charas?.GetAllPlayerMewkin().FirstOrDefault(mewkin => mewkin.Data.CharaId == playerCharaId),
            CharaSelectType.Daiku when GameUI.IsValid => (GameUI.I.Stacker.Peek as UIBuildTopBase)?.GetMewkin,
            _ => null,
        };
    }
}
