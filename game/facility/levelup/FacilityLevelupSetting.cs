namespace Mewkin2;

/// <summary>The pace of the show with which a house rises, and how it shines.</summary>
public sealed class FacilityLevelupSetting : DataAsset
{
    /// <summary>A light along the edges that comes, stays for a moment and goes.</summary>
    [Serializable]
    public sealed class RimSetting
    {
        public Curve rimStartCurve = Curve.Smooth(endTime: 0.4f), rimEndEase = Curve.Smooth(endTime: 0.5f);
        public Color rimColor = Color.White;
        public float rimFresnelPower = 2f, rimLift = 0.05f, bloomWaitTime = 0.2f;

        public Color RimColor => rimColor.WithAlpha(1f);
    }

    /// <summary>Seconds until the old sign goes.</summary>
    public float delayLeveupObjectDisapper;

    /// <summary>Seconds in which whoever works there turns to the new sign, and back.</summary>
    public float durationMewkinLookToLevelupObject = 0.2f, durationMewkinLookToDefault = 0.1f;

    /// <summary>How much what is bright glows, from the moment when the place rises.</summary>
    public Curve bloomCurve = new(new CurveKey(0f, 0f), new CurveKey(0.4f, 0.3f), new CurveKey(1.2f, 0f));

    public RimSetting facilityRimSetting = new(), objectRimSetting = new();

    // Seconds between the parts of the show.
    public float addReserveDelay, levelUpAddReserveAfterDelay = 1f;
    public float levelUpRecipeSpeedUpAllDelay = 0.5f, levelUpRecipeSpeedUpDelay, levelUpRecipeSppedUpAfterDelay = 1f;
    public float levelUpObjectAfterDelay = 1f, levelUpGaugeUpAfterDelay = 1f, levelUpCompleteDelay = 0.5f;
}
