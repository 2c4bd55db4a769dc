/*
 * Feeds the API logger with requests, answers, delays and read errors full of secrets, and
 * searches all it wrote for them. Listener gathers the text in memory instead of writing it out.
 */
using Mewkin2.Net;
using Vorneth.Net;

namespace Game.Tests.Net;

public class ApiLoggerTests
{
    sealed class Listener : ApiLogger
    {
        public string Text = "";
        protected override void Write(string text) => Text += text;
    }

    /// <summary>Everything secret in here is spelled with "hush".</summary>
    static readonly object[] bodies =
    [
        new AccountAuthAuthMigrationNumberRequest { MigrationNumber = 4_111_222, MigrationPassword = "hush" },
        new AccountAuthAuthSnsRequest { SnsInfo = "hush" },
        new AccountAuthAuthSnsResponse { UserToken = "hush", UserId = "p1" },
        new UserSettingSetParentalPasswordRequest { Password = "hush", ConfirmPassword = "hush" },
    ];

    [Fact]
    public void Nothing_that_lets_somebody_sign_in_is_logged()
    {
        // The flag is raised only while the logger is made, so the logger has to take it in at
        // that moment.
        bool before = AppInfo.IsDebugBuild;
        AppInfo.IsDebugBuild = true;
        var logger = new Listener();
        AppInfo.IsDebugBuild = before;
        foreach (object body in bodies)
        {
            byte[] bytes = Formatters.Api.Serialize(body.GetType(), body);
            var request = new ApiRequest(HTTPMethods.Post, new Uri("https://mewkin.test/api/login?token=hush&page=2"), bytes);
            request.SetHeader("Authorization", "Bearer hush");
            logger.LogRequest(request, Formatters.Api);
            // Masking must work with a parameter after the type and with no type at all.
            foreach (string type in new[] { "application/msgpack", "application/msgpack; v=1", "" })
            {
                var headers = new HttpHeaders();
                headers.Add("authorization", "Bearer hush");
                headers.Add("Content-Type", type);
                logger.LogResponse(new ApiResponse(request, 200, headers, bytes, 12), Formatters.Api);
            }
            logger.LogRequestDelay(request, 3, 1.5f);

            // A map cannot be read as an int[], and the error's Source carries the input as text,
            // so secrets must be masked there too.
            var error = Record.Exception(() => Formatters.Api.Deserialize<int[]>(bytes))!;
            logger.Text += error + error.Source;
        }

        Assert.DoesNotContain("hush", logger.Text);
        Assert.DoesNotContain("4111222", logger.Text);
        // These show that something was logged; empty text would pass the checks above.
        Assert.Contains("page=2", logger.Text);
        Assert.Contains("\"userId\": \"p1\"", logger.Text);
        Assert.Contains("200 OK  (12 ms)", logger.Text);
    }
}
