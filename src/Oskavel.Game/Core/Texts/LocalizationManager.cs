namespace Oskavel.Game.Core.Texts;

/// <summary>The table of the texts that the publisher's side does not have.</summary>
public sealed class LocalizationManager : ManagerBase<LocalizationManagerConfig>
{
    private readonly Dictionary<string, Entry> _localizationDict = [];
    private bool _isInitialized;

    /// <summary>The English text of a code; a missing one shows as the code between at-signs.</summary>
    public string GetLocalization(string code)
    {
        if (!_isInitialized)
            Initialize();

        code = code.Trim();
        return _localizationDict.TryGetValue(code, out Entry? entry) ? entry.En : $"@{code}@";
    }

    public bool HasCode(string code)
    {
        if (!_isInitialized)
            Initialize();
        return _localizationDict.ContainsKey(code);
    }

    private void Initialize()
    {
        _isInitialized = true;
        foreach (Entry entry in Config.Entries)
        {
            string code = entry.Code.Trim();
            if (!_localizationDict.TryAdd(code, entry))
                GameDebug.LogError($"Localization already contains code: {code}");
        }
    }

    public sealed record Entry(string Code, string En);
}
