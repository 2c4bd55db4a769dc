using Vorneth.Net;

namespace Server;

/// <summary>The server does not do what was asked. The client shows the message; nothing has changed.</summary>
public sealed class Refusal(string message, ErrorType type = ErrorType.Notification, int code = 0, int status = 422) : Exception(message)
{
    public int Status { get; } = status;

    public ApiError Error => new() { Message = Message, Type = (int)type, Code = code };

    public static Refusal NotFound() => new("みつかりませんでした。もういちど ためしてみてください。");
    public static Refusal NotPossible() => new("いまは できないみたいです。");
    public static Refusal EnoughCancelled(int most) => new($"とりけせるのは 1日に {most}かいまで。\nあしたに なったら、また どうぞ。");
    public static Refusal Malformed() => new("うまく つたわりませんでした。もういちど ためしてください。", status: 400);
    public static Refusal NoRoom() => new("ほぞんする 場所が いっぱいです。\nいらない ファイルを けしてから、\nもういちど ためしてください。");
    public static Refusal SuitcaseOutOfReach() => new(
        "ひきつぎの ファイルが つかえません。\nほぞんする 場所を たしかめて、\nもういちど ためしてください。\nやめても、島は ここに のこります。",
        code: AccountAuthDeleteMigrationNumberApi.IsInTheWay);
    public static Refusal UnknownToken() => new("島の カギが あいませんでした。タイトルから はじめなおしてください。", ErrorType.Default, status: 401);
    public static Refusal MovedAway() => new("この島は べつの コンピューターへ ひっこしました。\nつづきは むこうで あそんでください。", ErrorType.Default, status: 401);
}
