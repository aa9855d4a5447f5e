using Engine;
using Tavik.API.APIClient;

/// <summary>The constants of the whole app: versions, file names, limits and the keys of common texts.</summary>
public static class Defines
{
    public const string VESSA_APP_VERSION = "1.0";

    /// <summary>Stored with every result and sent with every uploaded score.</summary>
    public const string CONTENTS_VERSION = "1.0";

    /// <summary>The path segment in front of every score upload.</summary>
    public const string NETWORK_VERSION = "v1/";

    /// <summary>A score upload's result code counts as success from MIN up to, not including, MAX.</summary>
    public const int RESULT_SUCCESS_MIN = 0;
    public const int RESULT_SUCCESS_MAX = 100;

    public const string PUSH_NOTIFICATION_TOPIC_NAME = "infoall";
    public const string STORE_URL = "market://details?id={0}";
    public const string STORE_ID = "com.Quenteral.Corvane";

    /// <summary>The users' folder: each child has one below it, named by the child's id.</summary>
    public const string BACKUP_NAME = "usr";
    public const string ACCOUNT_DB = "exaccountdata.sqlite3";
    public const string PURCHASE_DB = "expurchasedata.sqlite3";
    public const string USER_DB = "exuserdata.sqlite3";
    public const string USER_DAT = "user.dat";
    public const string RESOURCE_NAME = "res";
    public const string CONFIG_DB = "config.sqlite3";
    public const string LOCALIZATION_DB = "localization.sqlite3";

    /// <summary>Stamps on one card; a full card opens the next story.</summary>
    public const int INGAME_OPERA_STAMP_MAX = 7;

    /// <summary>Stamps on a new child's card: one more fills it.</summary>
    public const int NEWBIE_STAMP_COUNT = 6;

    /// <summary>Coins that a child can hold.</summary>
    public const int MAX_STACK_HANAMARU_COIN = 10;

    /// <summary>Added to the code of sight-reading it gives the text that both hands share in the main menu.</summary>
    public const int MENU_LOOKING_INDEX = 10000000;

    public const string TXT_VERSION = "2";
    public const string TXT_LOADING = "10";
    public const string TXT_YES = "100";
    public const string TXT_NO = "101";
    public const string TXT_OK = "110";
    public const string TXT_CANCEL = "111";
    public const string TXT_ON = "120";
    public const string TXT_OFF = "121";
    public const string TXT_QQQ = "150";
    public const string TXT_YM = "200";
    public const string TXT_YMD = "201";
    public const string TXT_YMDHMS = "202";
    public const string TXT_MD = "203";
    public const string TXT_BGM_MUTE = "510";
    public const string TXT_BGM_UNMUTE = "511";
    public const string TXT_GRADE = "600";
    public const string TXT_STAGE = "601";
    public const string TXT_LEVEL = "602";
    public const string TXT_GRADING_STAGE = "603";
    public const string TXT_NOTFOUND_STAGE = "610";
    public const string TXT_NOTFOUND_GRADE = "611";
    public const string TXT_NOTFOUND_LEVEL = "612";
    public const string TXT_COMMON_ERROR = "800";
    public const string TXT_NETWORK_ERROR = "801";
    public const string TXT_INNER_ERROR = "802";
    public const string TXT_ERROR_NOTFOUND_USER = "811";
    public const string TXT_ERROR_DLDATA_BREAK_TITLE = "821";
    public const string TXT_ERROR_DLDATA_BREAK_MESSAGE = "822";

    /// <summary>A blank as tall as a reading: keeps a title without readings on the line of those that have them.</summary>
    public const string TXT_RUBY = "<style=p1> </style>";

    /// <summary>A result's label: its grade, then the number of its stage.</summary>
    public const string LOG_PROGRESS_FORMAT = "G{0}-C{1}";

    public const string LINK_TXT_EVENT_ONCLICK_HIT_MUSIC = "OnClickHitMusic";
    public const string LINK_TXT_EVENT_ONCLICK_MUSIC = "OnClickMusic";
    public const string LINK_TXT_EVENT_ONCLICK_GRAPHICS = "OnClickGraphic";

    public static string NETWORK_URL => Server.Instance.EndPoint;

    public static string JUMP_STORE => string.Format(STORE_URL, STORE_ID);

    /// <summary>What was downloaded, below the persistent data.</summary>
    public static string PATH_RESOURCE => Folders.Data + "/" + RESOURCE_NAME + "/";

    public static string PATH_ASSETBUNDLE => PATH_RESOURCE + "ab/";

    /// <summary>What a look at the collection costs for the day; free in a debug run.</summary>
    public static int INGAME_COLLECTION_USE_HANAMARU_COIN => Device.IsDebug ? 0 : 6;

    public static class CommonAtlas
    {
        public const string SELECT_NUM = "select{0}";
    }

    public static class Language
    {
        public const string JA_JP = "ja-JP";
        public const string EN_US = "en-US";

        /// <summary>The app speaks Japanese, whatever the device says.</summary>
        public static string GetLanguage() => JA_JP;
    }

    public static class UserIcon
    {
        public const string IconBaseName = "avatar{0}";
    }
}
