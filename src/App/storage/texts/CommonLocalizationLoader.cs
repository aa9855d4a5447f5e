/// <summary>The texts that are there before any file is touched: those of the title and of the first dialogs.</summary>
public sealed class CommonLocalizationLoader : ILocalizationLoader
{
    /// <summary>Key, Japanese, English.</summary>
    private static readonly (string Key, string Japanese, string? English)[] Texts =
    [
        ("1", "© おとの げきじょう", "© Oto no Gekijo"),
        ("2", "Ver{0}", "Ver{0}"),
        ("3", "Tavikのはじめかた", "How to start Tavik"),
        ("10", "LOADING", "LOADING"),
        ("100", "はい", "Yes"),
        ("101", "いいえ", "No"),
        ("102", "とじる", "Close"),
        ("103", "もどる", "Return"),
        ("110", "OK", "OK"),
        ("111", "キャンセル", "Cancel"),
        ("120", "ON", "ON"),
        ("121", "OFF", "OFF"),
        ("130", "つかう", "Use"),
        ("131", "やめる", "Cancel"),
        ("150", "???", "???"),
        ("510", "BGMOFF", "BGMOFF"),
        ("511", "BGMON", "BGMON"),
        ("800", "エラー", "Error"),
        ("801", "通信エラー", "NetworkError"),
        ("802", "内部エラー", "InnerError"),
        ("811", "そのユーザは存在しません", "Not Fount User"),
        ("821", "ダウンロードデータふっきゅう", "DownloadDataError"),
        ("822", "ダウンロードデータがこわれました\nおとなに\nほごしゃメニューで\nふっきゅうしてと\nつたえてね", "Download Data is breaked.\nFor Guardian\nParent Menu\nRevert Please.\n"),
        ("1100", "保護者の方へ", "For Parents"),
        ("1101", "「{0}」を{1}秒間押してください。", "Please {1}sec Press {0} Key"),
        ("1111", "一", "one"),
        ("1112", "二", "two"),
        ("1113", "三", "three"),
        ("1114", "四", "four"),
        ("1115", "五", "five"),
        ("1116", "六", "six"),
        ("1117", "七", "seven"),
        ("1118", "八", "eight"),
        ("1119", "九", "nine"),
        ("1120", "十", "ten"),
        ("1400", "おぺらかいほう", "opera open"),
        ("1401", "おぺらが\nかいほうされました\n\nかくにんしますか？", "opera opened.\n\nIs go to check?"),
        ("10010", "ログイン", "Login"),
        ("10011", "保護者メニュー", "Parent Menu"),
        ("10012", "引っ越しメニュー", "Moving Menu"),
        ("10013", "ログイン", "Login"),
        ("10014", "プライバシーポリシー", "Privacy Policy"),
        ("10015", "けんばん", "Keyboard"),
        ("10016", "利用規約", null),
        ("11100", "みせってい", "Not Found"),
        ("11110", "ユーザーせんたく", "User Select"),
        ("11120", "こうしんしんてね", "Please Update"),
        ("11121", "おとなに\nほごしゃメニューで\nこうしんしんてと\nつたえてね", "For Guardian\nParent Menu\nUpdate Please.\n"),
    ];

    /// <summary>
    /// Picks one column of Texts by locale and needs no file, so path is ignored and the task is
    /// already complete. Only JA_JP gets Japanese; every other locale, also an unknown one, gets
    /// English. A row without a text in the chosen column is left out rather than given a null
    /// value: 10016 has no English, so it comes with JA_JP only. CommonAndDbLocalizationLoader puts
    /// these entries behind the database's and keeps the first of each key, so a changed text here
    /// shows there only where the database lacks the key. Placeholders such as {0} in 1101 are
    /// passed on unfilled.
    /// </summary>
    public Task<LocalizationEntity[]> Initialize(string path, string locale) => Task.FromResult<LocalizationEntity[]>(
    [
        .. from text in Texts
           let value = locale == Defines.Language.JA_JP ? text.Japanese : text.English
           where value != null
           select new LocalizationEntity { key = text.Key, value = value },
    ]);
}
