public static class BehaviourExtensions
{
    /// <summary>Switches any component; a missing or destroyed one is ignored.</summary>
    public static void SetEnableCheck(this Component? component, bool flag)
    {
        if (component.IsAlive())
            component.Enabled = flag;
    }
}
