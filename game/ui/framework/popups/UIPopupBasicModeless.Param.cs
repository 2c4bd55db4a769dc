namespace Mewkin2;

// What the banner tells.
public sealed partial class UIPopupBasicModeless
{
    public enum BadgeType
    {
        None = 0,
        Clear = 1,
    }

    public sealed class Param : DefaultParam
    {
        public string Message = "";

        /// <summary>Stands at the left, for example somebody who has news.</summary>
        public Template? LeftContent;

        public UIPopupBasicModelessLeftContentBase.DefaultParam? leftContentParam;

        /// <summary>None for a banner without a bar.</summary>
        public ProgressBarParam? ProgressBarParam;

        public bool IsEffectEnable;
        public BadgeType BadgeType;
        public bool IsBadgeAnimation;
        public Color BackColor = Color.White;
        public Color LineColor, MegaphoneColor;
        public bool isShowMissionOrderTargetSprite = true;

        /// <summary>Without it the banner can't be tapped.</summary>
        public Func<Task>? OnClick;

        public string UserMissionId = "";

        public Param? NextParam { get; private set; }

        /// <summary>Seconds.</summary>
        public float ChangeParamDelay { get; private set; }

        /// <summary>The same banner goes on with it after a while.</summary>
        public void RegistNextParam(Param next, float delay) => (NextParam, ChangeParamDelay) = (next, delay);

        public Param Clone() => (Param)MemberwiseClone();
    }

    /// <summary>How far something has come, and how far it comes now.</summary>
    public sealed class ProgressBarParam
    {
        public enum ColorType
        {
            Normal = 0,
            Clear = 1,
        }

        public const float ProgressAnimationStartWait = 0.5f,
            ProgressAnimationTimePer = 0.025f,
            ProgressAnimationTimeMin = 0.2f,
            ProgressAnimationTimeMax = 1f;

        int startNum, targetNum;
        float startFillAmount, targetFillAmount;

        /// <summary>Stands still.</summary>
        public ProgressBarParam(int current, int max, bool isComma, ColorType type) => SetParam(current, current, max, isComma, type);

        /// <summary>Counts up.</summary>
        public ProgressBarParam(int start, int end, int max, bool isComma, ColorType type)
            => SetParam(Math.Min(start, max), end, max, isComma, type);

        public int DispNum { get; private set; }
        public int MaxNum { get; private set; }
        public bool IsComma { get; private set; }
        public ColorType Type { get; private set; }

        /// <summary>From 0 to 1.</summary>
        public float FillAmount { get; private set; }

        public bool IsAnimation => DispNum != targetNum;
        public float Duration => Math.Clamp(
            (targetFillAmount - startFillAmount) * 100f * ProgressAnimationTimePer, ProgressAnimationTimeMin,
            ProgressAnimationTimeMax);

        public string Text => IsComma ? $"{Utility.FormatNumber(DispNum)}/{Utility.FormatNumber(MaxNum)}" : $"{DispNum}/{MaxNum}";

        void SetParam(int start, int target, int max, bool isComma, ColorType type)
        {
            startNum = start;
            targetNum = target;
            DispNum = start;
            MaxNum = max;
            IsComma = isComma;
            Type = type;
            FillAmount = startFillAmount = max == 0 ? 0f : (float)start / max;
            targetFillAmount = max == 0 ? 0f : (float)Math.Min(target, max) / max;
        }

        /// <param name="t">How much of the way it has come, from 0 to 1.</param>
        public void UpdateParam(float t)
        {
            if (!IsAnimation)
                return;
            t = Math.Clamp(t, 0f, 1f);
            (DispNum, FillAmount) = ((int)(startNum + t * (targetNum - startNum)), float.Lerp(startFillAmount, targetFillAmount, t));
        }
    }
}
