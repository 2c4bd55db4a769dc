/*
 * Makes the Mewkin's CarriedEffects when first read, then keeps it.
 */
using Mewkin2.VisualScripting.Chara;

namespace Mewkin2;

public abstract partial class MewkinBase
{
    [field: NotSaved] internal CarriedEffects CarriedEffects => field ??= new(this);
}
