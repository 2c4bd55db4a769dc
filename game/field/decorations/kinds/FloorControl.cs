namespace Mewkin2;

/// <summary>Lies on the ground. Other things stand on it, and keep it in its place until they are gone.</summary>
public sealed class FloorControl : DecoControl
{
    public override bool IsFloor => true;
    public override bool CanPutFloor => false;
    public override bool IsPassThrough => true;
    protected override bool IsNeedMovePathClose => false;
    protected override bool IsUseMewkinWaitPoints => false;
    protected override bool IsEditable => IsUncovered;
    protected override bool CanEditStart => IsNewPlacement || IsUncovered;
    public override bool CanStorage => IsUncovered;

    /// <summary>The player can reach it: nothing stands on it, or only floors count at the moment.</summary>
    bool IsUncovered
        => FieldManager.GetInstance()?.IsFloorMode == true || EditParam?.StartDecoGrid?.UseDeco is null or { IsSelectStorage: true };

    public override void StartEditMode(EditModeParam? data)
    {
        IsNewPlacement = data?.Flag.IsNewPlacement() == true;
        base.StartEditMode(data);
    }

    /// <summary>The ground is what the player wants to see then.</summary>
    public override void OnChangeHideMode(bool isHideMode) { }
}
