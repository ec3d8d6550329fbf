-- The card that scripts see while their recipe is read: its printed facts, and answers about the duel that reject no material.
local MONSTER, SPELL, TRAP, TUNER, TOKEN, XYZ, LINK = 0x1, 0x2, 0x4, 0x1000, 0x4000, 0x800000, 0x4000000
local type, next, select, rawset, error, setmetatable, gmatch, sub = type, next, select, rawset, error, setmetatable, string.gmatch, string.sub

local factsOf = setmetatable({}, {__mode = "k"})
local answers = {}

local function define(names, answer)
  for name in gmatch(names, "%S+") do answers[name] = answer end
end

local function number(value) return type(value) == "number" and value or 0 end
local function bits(value) return math.tointeger(number(value) // 1) or 0 end

local function among(wanted, ...)
  for i = 1, select("#", ...) do
    local value = select(i, ...)
    if type(value) == "number" and bits(value) == wanted then return true end
  end
  return false
end

local function inSet(card, query)
  if type(query) == "table" then
    for _, one in next, query do
      if type(one) == "number" and inSet(card, one) then return true end
    end
  end
  if type(query) ~= "number" then return false end
  local codes, wanted = card.setcode, bits(query)
  while codes ~= 0 do
    if codes & 0xfff == wanted & 0xfff and codes & wanted & 0xf000 == wanted & 0xf000 then return true end
    codes = codes >> 16
  end
  return false
end

-- Get, Is, Above and Below of a figure that some cards lack; "of" gives nil for those.
local function figure(name, of, getters, tests, least)
  define(getters, function(card) return of(card) or 0 end)
  define(tests, function(card, ...) return of(card) ~= nil and among(of(card), ...) end)
  define("Is" .. name .. "Above", function(card, n) return of(card) ~= nil and of(card) >= number(n) end)
  define("Is" .. name .. "Below", function(card, n) return of(card) ~= nil and of(card) >= least and of(card) <= number(n) end)
end

local function stars(mask, wanted)
  return function(card) return card.type & mask == wanted and card.level & 0xff ~= 0 and card.level & 0xff or nil end
end

local function flags(field, getters, tests)
  define(getters, function(card) return card[field] end)
  define(tests, function(card, n) return card[field] & bits(n) ~= 0 end)
end

local level, rating = stars(MONSTER | XYZ | LINK, MONSTER), stars(LINK, LINK)
figure("Level", level, "GetLevel GetOriginalLevel GetSynchroLevel GetRitualLevel GetXyzLevel", "IsLevel IsOriginalLevel IsSynchroLevel", 1)
figure("Rank", stars(XYZ, XYZ), "GetRank GetOriginalRank", "IsRank IsOriginalRank", 1)
figure("Link", rating, "GetLink", "IsLink", 1)
figure("Attack", function(card) return card.attack end, "GetAttack GetBaseAttack GetTextAttack", "IsAttack IsBaseAttack IsTextAttack", 0)
figure("Defense", function(card) return card.type & LINK == 0 and card.defense or nil end,
  "GetDefense GetBaseDefense GetTextDefense", "IsDefense IsBaseDefense IsTextDefense", 0)

flags("type", "GetType GetOriginalType GetTypeOnField GetPreviousTypeOnField GetFusionType GetLinkType",
  "IsType IsOriginalType IsTypeOnField IsPreviousTypeOnField IsFusionType IsSynchroType IsXyzType IsLinkType IsRitualType IsSpecialSummonType_")
flags("race", "GetRace GetOriginalRace GetFusionRace GetLinkRace",
  "IsRace IsOriginalRace IsFusionRace IsSynchroRace IsXyzRace IsLinkRace IsRitualRace IsSpecialSummonRace")
flags("attribute", "GetAttribute GetOriginalAttribute GetFusionAttribute GetLinkAttribute", [[IsAttribute IsOriginalAttribute IsFusionAttribute
  IsSynchroAttribute IsXyzAttribute IsLinkAttribute IsRitualAttribute IsSpecialSummonAttribute]])
for name, bit in next, {IsMonster = MONSTER, IsSpell = SPELL, IsTrap = TRAP, IsTuner = TUNER, IsToken = TOKEN} do
  define(name, function(card) return card.type & bit ~= 0 end)
end

define("IsNotTuner", function(card) return card.type & TUNER == 0 end)
define("IsXyzLevel", function(card, _, ...) return level(card) ~= nil and among(level(card), ...) end)
define("GetCode GetOriginalCode GetTextCode GetFusionCode GetSynchroCode GetXyzCode GetLinkCode", function(card) return card.id end)
define([[IsCode IsOriginalCode IsTextCode IsFusionCode IsSynchroCode IsXyzCode IsLinkCode IsRitualCode IsSummonCode IsSpecialSummonCode
  IsPreviousCode]], function(card, ...) return among(card.id, ...) or card.alias ~= 0 and among(card.alias, ...) end)
define("GetSetCard GetOriginalSetCard", function(card) return card.setcode & 0xffff end)
define([[IsSetCard IsOriginalSetCard IsPreviousSetCard IsFusionSetCard IsSynchroSetCard IsXyzSetCard IsLinkSetCard IsRitualSetCard IsSummonSetCard
  IsSpecialSummonSetCard]], function(card, ...)
  for i = 1, select("#", ...) do
    if inSet(card, (select(i, ...))) then return true end
  end
  return false
end)
define("GetLinkMarker", function(card) return card.type & LINK ~= 0 and card.defense or 0 end)
define("IsLinkMarker", function(card, n) return rating(card) ~= nil and card.defense & bits(n) ~= 0 end)
define("GetLscale GetLeftScale", function(card) return card.level >> 24 & 0xff end)
define("GetRscale GetRightScale", function(card) return card.level >> 16 & 0xff end)

define([[GetControler GetPreviousControler GetOwner GetSummonPlayer GetSequence GetCounter GetFlagEffect GetMaterialCount GetOverlayCount
  GetOverlayGroup GetTurnID]], function() return 0 end)
define([[RegisterEffect ResetEffect ReplaceEffect CopyEffect RegisterFlagEffect CreateEffectRelation CancelToGrave SetCardTarget SetUniqueOnField
  SetSPSummonOnce EnableReviveLimit EnableUnsummonable EnableCounterPermit AddCounter]], function() end)
define([[IsStatus IsHasEffect HasFlagEffect HasFlagEffectLabel IsDisabled IsForbidden IsImmuneToEffect IsHasCardTarget IsFacedown IsPublic
  IsDualState IsCopyingEffect IsReason IsHasCounter IsAffectedByEffect IsHasEffectCode]], function() return false end)
define([[IsFaceup IsFaceupEx IsPosition IsAttackPos IsDefensePos IsOnField IsLocation IsLocationEx IsControler IsPreviousControler
  IsPreviousLocation IsPreviousPosition IsSummonPlayer IsSummonableCard
  IsRelateToEffect IsRelateToCard IsRelateToChain IsRelateToBattle IsCanBeFusionMaterial IsCanBeSynchroMaterial IsCanBeXyzMaterial
  IsCanBeLinkMaterial IsCanBeRitualMaterial IsCanBeEffectTarget IsCanBeBattleTarget IsCanBeSpecialSummoned IsCanTurnSet CheckFusionSubstitute
  CheckRemoveOverlayCard IsCanRemoveCounter IsAbleToHand IsAbleToDeck IsAbleToGrave IsAbleToRemove IsAbleToExtra IsAbleToHandAsCost
  IsAbleToDeckAsCost IsAbleToGraveAsCost IsAbleToRemoveAsCost IsAbleToExtraAsCost IsAbleToDeckOrExtraAsCost IsReleasable IsReleasableByEffect
  IsDestructable IsDiscardable IsSetCardable IsPlayerAttribute IsChainAttackable IsAttackable IsHasType]], function() return true end)

-- Filters ask how a card was summoned in both senses, so "accepts" tries the other answer as well.
define("IsSummonLocation IsSummonType IsSpecialSummonType IsSpecialSummoned", function(card)
  card.wasAskedOfSummon = true
  return not card.deniesSummon
end)

local function dispatch(card, name, ...)
  if answers[name] then return answers[name](card, ...) end
  card.missing[name] = true
  return sub(name, 1, 3) == "Get" and 0 or true
end

local meta = {}

-- A method may be called with or without the card as its first argument.
function meta.__index(shim, name)
  if type(name) ~= "string" then return nil end
  local card = factsOf[shim]
  local function method(...)
    if factsOf[(...)] then return dispatch(card, name, select(2, ...)) end
    return dispatch(card, name, ...)
  end
  rawset(shim, name, method)
  return method
end

function meta.__newindex(shim, key, value)
  if type(key) ~= "string" then error("a card keeps values by name only", 2) end
  rawset(shim, key, value)
end

-- "missing" receives the names of methods that are not known here.
local function newShim(missing, id, alias, setcode, kind, attack, defense, rawLevel, race, attribute)
  local shim = setmetatable({}, meta)
  factsOf[shim] = {
    missing = missing, id = id, alias = alias, setcode = setcode, type = kind, attack = attack, defense = defense, level = rawLevel, race = race,
    attribute = attribute,
  }
  return shim
end

local function isShim(value) return factsOf[value] ~= nil end
