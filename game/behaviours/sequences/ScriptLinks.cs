namespace Mewkin2.Sequences;

/// <summary>A sale that sequences take part in; it lies under <see cref="BlackboardKey.Transaction"/>.</summary>
public interface ISaleTransaction
{
    MewkinBase? Customer { get; }
}

/// <summary>A character that talks with others around a decoration.</summary>
public interface ICommunicationMember
{
    /// <summary>Who has that place; nobody while it doesn't talk.</summary>
    CharaBase? GetCommunicationChara(int slot);
}
