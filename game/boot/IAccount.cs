using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Signs the player in with outside services, by which the server finds an account again.</summary>
public interface IAccount
{
    /// <summary>Those that can be reached from here. Screens offer no others.</summary>
    IReadOnlyCollection<LinkSnsId> Services { get; }

    void Initialize();

    /// <summary>What proves the sign-in to the server; null unless it succeeded.</summary>
    Task<(bool Success, string? Token)> GetSNSToken(LinkSnsId type);

    Task<bool> Logout(LinkSnsId type);
}

/// <summary>None of the services can be reached from here, so that every sign-in fails.</summary>
public sealed class Account : IAccount
{
    /// <summary>By which services the player may sign in.</summary>
    public static IReadOnlyCollection<LinkSnsId> Reachable
    {
        get
        {
            if (ServiceLocator<IAccount>.Instance is null)
                Bind();
            return ServiceLocator<IAccount>.Instance!.Services;
        }
    }

    public IReadOnlyCollection<LinkSnsId> Services => [];

    static void Bind()
    {
        var account = new Account();
        ServiceLocator<IAccount>.Bind(account);
        account.Initialize();
    }

    public void Initialize() { }
    public Task<(bool Success, string? Token)> GetSNSToken(LinkSnsId type) => Task.FromResult<(bool, string?)>((false, null));

    /// <summary>Nobody stays signed in with Apple.</summary>
    public Task<bool> Logout(LinkSnsId type) => Task.FromResult(type == LinkSnsId.Siwaimplicit);
}
