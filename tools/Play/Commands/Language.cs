using OrvikClient.App;
using RuvAzor.Data;

namespace Play.Commands;

internal sealed class Language : IPlayCommand
{
    public string Usage => "lang CODE";

    public string Help => "shows the game in this language: en, de, fr or ru";

    public Action<PlayedGame> Read(Words words)
    {
        string code = words.Text("CODE");
        if (!Enum.TryParse(code, ignoreCase: true, out LocLanguage language) || !Enum.IsDefined(language))
            throw new ScriptException($"the game does not speak '{code}'");
        return game =>
        {
            game.WaitForGame();
            GameManager.S.Language = language;
        };
    }
}
