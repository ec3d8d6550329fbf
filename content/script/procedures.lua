-- How monsters are summoned with others as material. The first argument is always the card that has the procedure.

---------------------------------------------------------------- choosing material

-- Whether cards from the pool, added to the chosen ones, can make a set that is accepted. With a second result "accepts"
-- can say that no further card will help.
local function canComplete(pool, from, chosen, most, accepts)
  local isAccepted, isHopeless = accepts(chosen)
  if isAccepted then return true end
  if isHopeless or #chosen >= most then return false end
  for i = from, #pool do
    if not chosen:Contains(pool[i]) then
      chosen[#chosen + 1] = pool[i]
      local found = canComplete(pool, i + 1, chosen, most, accepts)
      chosen[#chosen] = nil
      if found then return true end
    end
  end
  return false
end

-- The size of the smallest accepted set with all the chosen cards.
local function fewest(pool, chosen, least, most, accepts)
  for count = math.max(least, #chosen), most - 1 do
    if canComplete(pool, 1, chosen, count, accepts) then return count end
  end
  return most
end

-- Lets a player take material card by card; only cards that lead to an accepted set are offered. Nil if the player
-- cancels, which is not possible if one must be chosen. No accepted set is smaller than "least", which saves the search for one.
local function chooseSet(player, pool, most, accepts, what, must, least)
  local chosen = Group.Of()
  while true do
    local offered = Group.Of()
    if #chosen < most then
      for card in pool:Each() do
        if not chosen:Contains(card) then
          chosen[#chosen + 1] = card
          if canComplete(pool, 1, chosen, most, accepts) then offered[#offered + 1] = card end
          chosen[#chosen] = nil
        end
      end
    end
    local isComplete = accepts(chosen)
    if #offered == 0 then return isComplete and chosen or nil end
    local needed = fewest(pool, chosen, least or 1, most, accepts)
    local card = Duel.SelectOneOrStop(player, offered, chosen, isComplete, not must and #chosen == 0, needed, most, what)
    if not card then return isComplete and chosen or nil end
    if chosen:Contains(card) then chosen = chosen:Without(card) else chosen:Add(card) end
  end
end

function aux.CanComplete(pool, most, accepts) return canComplete(pool, 1, Group.Of(), most, accepts) end
aux.ChooseSet = chooseSet

---------------------------------------------------------------- rules for material

-- A rule says what a monster is made of. Both its functions take the monster, the player and an offer: "pool" holds the cards
-- that may be used, "with" those of them that have to be; "must" is true when the player cannot call it off. "can" tells
-- whether there is material, "choose" gives it, or nil.
local rules = {}

function aux.SetMaterialRule(card, kind, can, choose) rules[card] = {kind = kind, can = can, choose = choose} end

local NOTHING = Group.Of()

local function isIn(card, group) return group:Contains(card) end

-- The two functions of a rule whose material is taken card by card. "describe" gives the fitting cards, their greatest number,
-- what accepts a set of them, and their least number if it knows one; or nothing, when it sees that there is no material.
function aux.OneByOne(what, describe)
  local function search(monster, p, offer)
    local pool, most, accepts, least = describe(monster, p, offer)
    local with = offer.with
    if not pool or #with == 0 then return pool, most, accepts, least end
    if not with:All(isIn, pool) then return nil end
    return pool, most, function(chosen)
      local missing = #with:Without(chosen)
      if #chosen + missing > most then return false, true end
      local isAccepted, isHopeless = accepts(chosen)
      return isAccepted and missing == 0, isHopeless
    end, least
  end
  return function(monster, p, offer)
    local pool, most, accepts = search(monster, p, offer)
    return pool and aux.CanComplete(pool, most, accepts)
  end, function(monster, p, offer)
    local pool, most, accepts, least = search(monster, p, offer)
    return pool and chooseSet(p, pool, most, accepts, what, offer.must, least)
  end
end

local function ownField(p) return {pool = Duel.GetFieldMaterial(p), with = NOTHING} end

-- Lets a monster be summoned from the extra deck without a spell. "entries" are those of its Effect.Procedure beyond the usual ones.
function aux.AddExtraProcedure(card, kind, entries, offerOf, can, choose)
  entries.range, entries.value, entries.makesRoom = LOCATION_EXTRA, kind, true
  local condition = entries.condition
  entries.condition = function(e, p) return (not condition or condition(e, p)) and can(card, p, offerOf(p)) end
  entries.cost = function(_, p)
    local chosen = choose(card, p, offerOf(p))
    if not chosen then return false end
    Duel.UseAsMaterial(card, chosen, kind)
  end
  card:RegisterEffect(Effect.Procedure(entries))
end

-- A monster's usual procedure, which effects can use too. "entries" tell what levels the material needs: only if the field has
-- them, "can" is asked.
local function addUsual(card, kind, least, offerOf, can, choose, entries)
  entries = entries or {}
  entries.leastMonsters = least
  aux.SetMaterialRule(card, kind, can, choose)
  aux.AddExtraProcedure(card, kind, entries, offerOf, can, choose)
end

-- A second procedure, with one monster as the only material. "entries" are further ones for it, such as ask, desc, count.
local function addShortcut(card, kind, what, filter, entries)
  local function fits(c, p) return filter(c) and Duel.CanTakeZone(card, p, c) end
  entries = entries or {}
  entries.leastMonsters = 1
  aux.AddExtraProcedure(card, kind, entries, ownField,
    function(_, p, offer) return offer.pool:Any(fits, p) end,
    function(_, p, offer)
      local base = Duel.SelectFrom(p, offer.pool:Filter(fits, p), 1, 1, what, true):First()
      return base and (kind == REASON_XYZ and base:GetOverlayGroup() or Group.Of()):Add(base)
    end)
end

-- Under older rules most zones are closed to monsters from the extra deck. When some material leaves none that is open, it
-- has to be taken card by card.
local function isTight(monster, p, pool)
  return not Duel.CanTakeZone(monster, p) and not pool:All(function(c) return Duel.CanTakeZone(monster, p, c) end)
end

---------------------------------------------------------------- xyz

-- Monsters of one level, laid under the new one. The last argument allows more than the least number.
function aux.AddXyzProcedure(card, filter, level, count, _, _, most)
  most = most or count
  local function fits(c, xyz) return c:IsXyzLevel(xyz, level) and not c:IsToken() and (not filter or filter(c, xyz)) end
  local can, chooseOneByOne = aux.OneByOne(SELECT_XYZ_MATERIAL, function(xyz, p, offer)
    local fitting = offer.pool:Filter(fits, xyz)
    return #fitting >= count and fitting, most, function(chosen) return #chosen >= count and Duel.CanTakeZone(xyz, p, chosen) end, count
  end)
  addUsual(card, REASON_XYZ, count, ownField, can, function(xyz, p, offer)
    local with, rest = offer.with, offer.pool:Filter(fits, xyz):Without(offer.with)
    if isTight(xyz, p, rest) then return chooseOneByOne(xyz, p, offer) end
    local chosen = Duel.SelectFrom(p, rest, count - #with, most - #with, SELECT_XYZ_MATERIAL, not offer.must):Add(with)
    return #chosen > 0 and chosen or nil
  end, {sameLevel = level, onlyLevels = not filter})
end

-- Any monsters that pass the filter; the check looks at all of them together.
function aux.AddXyzProcedureLevelFree(card, filter, check, least, most)
  local function fits(c, xyz) return not c:IsToken() and (not filter or filter(c, xyz)) end
  addUsual(card, REASON_XYZ, least, ownField, aux.OneByOne(SELECT_XYZ_MATERIAL, function(xyz, p, offer)
    return offer.pool:Filter(fits, xyz), most or least, function(chosen)
      return #chosen >= least and (not check or check(chosen)) and Duel.CanTakeZone(xyz, p, chosen)
    end, least
  end))
end

-- "Also by using 1 such monster you control as material, together with its materials."
function aux.AddXyzOverlay(card, filter, entries) addShortcut(card, REASON_XYZ, SELECT_XYZ_MATERIAL, filter, entries) end

---------------------------------------------------------------- synchro

-- Whether so many of these monsters have levels that add up to the total. After one has failed, others of its level would too, and a deck has
-- millions of sets of them.
local function hasSum(pool, from, total, least, most)
  if total == 0 and least <= 0 then return true end
  if total <= 0 or most == 0 then return false end
  local failed = 0
  for i = from, #pool do
    local level = pool[i]:GetLevel()
    if failed & 1 << level == 0 then
      if hasSum(pool, i + 1, total - level, least - 1, most - 1) then return true end
      failed = failed | 1 << level
    end
  end
  return false
end

local ANY_NUMBER = 99

-- One tuner and other monsters whose levels add up to the new one's.
function aux.AddSynchroProcedure(card, tunerFilter, otherFilter, least, most)
  least, most = least or 1, most or ANY_NUMBER
  local function isOther(c) return c:IsNotTuner() and c:GetLevel() > 0 and (not otherFilter or otherFilter(c, card)) end
  -- What is left to choose beside a tuner and the required cards: from which cards, how many levels, least and most.
  local function rest(tuner, offer)
    local others, missing = offer.pool:Filter(isOther), card:GetLevel() - tuner:GetLevel()
    if #offer.with == 0 then return others, missing, least, most end
    local fixed = offer.with:Without(tuner)
    if #fixed > most or not fixed:All(isOther) then return others, -1, least, most end
    return others:Without(fixed), missing - fixed:Sum(Card.GetLevel), least - #fixed, most - #fixed
  end
  local function isTuner(c, offer)
    if not c:IsTuner() or (tunerFilter and not tunerFilter(c, card)) then return false end
    local others, missing, fewest, greatest = rest(c, offer)
    return hasSum(others, 1, missing, fewest, greatest)
  end
  local function isComplete(tuner, chosen)
    local others = chosen:Without(tuner)
    return tuner:IsTuner() and (not tunerFilter or tunerFilter(tuner, card)) and #others >= least and others:All(isOther)
  end
  local canOneByOne, chooseOneByOne = aux.OneByOne(SELECT_SYNCHRO_MATERIAL, function(_, p, offer)
    return offer.pool:Filter(Card.IsLevelAbove, 1), 1 + most, function(chosen)
      return chosen:Sum(Card.GetLevel) == card:GetLevel() and chosen:Any(isComplete, chosen) and Duel.CanTakeZone(card, p, chosen)
    end, 1 + least
  end)
  addUsual(card, REASON_SYNCHRO, 1 + least, ownField,
    function(_, p, offer)
      if isTight(card, p, offer.pool) then return canOneByOne(card, p, offer) end
      return offer.pool:Any(isTuner, offer)
    end,
    function(_, p, offer)
      if isTight(card, p, offer.pool) then return chooseOneByOne(card, p, offer) end
      local chosen = Duel.SelectFrom(p, offer.pool:Filter(isTuner, offer), 1, 1, SELECT_SYNCHRO_MATERIAL, not offer.must)
      if #chosen == 0 then return nil end
      local others, _, fewest, greatest = rest(chosen[1], offer)
      chosen:Add(offer.with)
      return chosen:Add(aux.SelectLevels(p, others, card:GetLevel(), math.max(1, fewest), greatest, SELECT_SYNCHRO_MATERIAL, false, chosen))
    end, {tunerSum = true, onlyLevels = not tunerFilter and not otherFilter and least == 1 and most == ANY_NUMBER})
end

function aux.AddSynchroProcedure2(card, tunerFilter, otherFilter) aux.AddSynchroProcedure(card, tunerFilter, otherFilter, 1, 1) end

-- Up to three monsters by a filter of their own, and then any number by the fourth; levels add up as always.
function aux.AddSynchroMixProcedure(card, first, second, third, others, least, most)
  local slots = {}
  for _, filter in ipairs {first or false, second or false, third or false} do
    if filter then slots[#slots + 1] = {filter, 1, 1} end
  end
  slots[#slots + 1] = {others, least or 1, most or least or 1}
  local count = #slots - 1 + (least or 1)
  addUsual(card, REASON_SYNCHRO, count, ownField, aux.OneByOne(SELECT_SYNCHRO_MATERIAL, function(_, p, offer)
    return offer.pool:Filter(Card.IsLevelAbove, 1), #slots - 1 + (most or 1), function(chosen)
      return #chosen >= count and chosen:Sum(Card.GetLevel) == card:GetLevel() and aux.FillsSlots(slots, chosen) and Duel.CanTakeZone(card, p, chosen)
    end, count
  end))
end

-- Asks for monsters whose levels make up a total, or more than it. The fixed ones are in already: their levels count, and they are not returned.
function aux.SelectLevels(player, pool, total, least, most, what, mayExceed, fixed)
  fixed = fixed or Group.Of()
  local levels = {}
  for i = 1, #pool do levels[i] = pool[i]:GetLevel() end
  for i = 1, #fixed do levels[#pool + i] = fixed[i]:GetLevel() end
  return Duel.SelectSum(player, pool, total, least, math.min(most, #pool), what, mayExceed or false, fixed, table.unpack(levels))
end

---------------------------------------------------------------- link

-- Link monsters count as one material or as many as their rating.
local function canCount(chosen, i, total)
  if i > #chosen then return total == 0 end
  if total <= 0 then return false end
  local rating = chosen[i]:GetLink()
  return canCount(chosen, i + 1, total - 1) or (rating > 1 and canCount(chosen, i + 1, total - rating))
end

-- The last argument allows so many of the other player's face-up monsters among the material, also when an effect summons it.
function aux.AddLinkProcedure(card, filter, least, most, check, theirs)
  local rating = card:GetLink()
  least, most = least or 2, most or rating
  addUsual(card, REASON_LINK, least - (theirs or 0), ownField, aux.OneByOne(SELECT_LINK_MATERIAL, function(_, p, offer)
    local takesTheirs = theirs and not offer.only
    local pool = takesTheirs and Group.Of():Add(offer.pool):Add(Duel.GetFieldMaterial(1 - p)) or offer.pool
    return pool:Filter(filter, card), most, function(chosen)
      if takesTheirs and #chosen:Filter(Card.IsControler, 1 - p) > theirs then return false, true end
      return #chosen >= least and canCount(chosen, 1, rating) and (not check or check(chosen)) and Duel.CanTakeZone(card, p, chosen)
    end, least
  end))
end

-- "Also by using 1 such monster you control as the entire material."
function aux.AddLinkShortcut(card, filter, entries) addShortcut(card, REASON_LINK, SELECT_LINK_MATERIAL, filter, entries) end

---------------------------------------------------------------- ritual

local function ritualPool(offer) return offer.pool:Filter(Card.IsLevelAbove, 1) end

local function hasLevels(pool, level, isExact)
  if isExact then return hasSum(pool, 1, level, 1, #pool) end
  return pool:Sum(Card.GetLevel) >= level
end

-- Ritual monsters need no rule of their own. This one asks card by card; no card may be more than is needed.
local ritualByCards = {kind = REASON_RITUAL}

ritualByCards.can, ritualByCards.choose = aux.OneByOne(SELECT_RELEASE, function(monster, p, offer)
  local pool, level = ritualPool(offer), monster:GetLevel()
  if not hasLevels(pool, level, offer.exact) or not Duel.CanTakeZone(monster, p, pool) then return nil end
  return pool, offer.most or level, function(chosen)
    local excess = chosen:Sum(Card.GetLevel) - level
    if excess < 0 then return false end
    return (excess == 0 or not offer.exact and chosen:All(Card.IsLevelAbove, excess + 1)) and Duel.CanTakeZone(monster, p, chosen), true
  end
end)

-- This one asks for a sum, unless it has to be exact and some of the cards have to go.
local ritualBySum = {kind = REASON_RITUAL}

function ritualBySum.can(monster, p, offer)
  if offer.exact and not Duel.CanTakeZone(monster, p) then return ritualByCards.can(monster, p, offer) end
  local pool = ritualPool(offer)
  return hasLevels(pool, monster:GetLevel(), offer.exact) and Duel.CanTakeZone(monster, p, pool)
end

-- The cards that have to go: all without which the summon stays forbidden, and one that makes room on a full field.
local function chooseObstacles(monster, p, pool)
  if Duel.CanTakeZone(monster, p) then return Group.Of() end
  local chosen = pool:Filter(function(c) return not Duel.CanTakeZone(monster, p, pool:Without(c)) end)
  if #chosen > 0 then chosen = Duel.SelectFrom(p, chosen, #chosen, #chosen, SELECT_RELEASE) end
  if Duel.CanTakeZone(monster, p, chosen) then return chosen end
  local fitting = pool:Without(chosen):Filter(function(c) return Duel.CanTakeZone(monster, p, Group.Of(c):Add(chosen)) end)
  return chosen:Add(Duel.SelectFrom(p, fitting, 1, 1, SELECT_RELEASE))
end

function ritualBySum.choose(monster, p, offer)
  if offer.exact and not Duel.CanTakeZone(monster, p) then return ritualByCards.choose(monster, p, offer) end
  local pool = ritualPool(offer)
  local chosen = chooseObstacles(monster, p, pool)
  local missing = monster:GetLevel() - chosen:Sum(Card.GetLevel)
  pool = pool:Without(chosen)
  local why = pool:All(Card.IsLocation, LOCATION_GRAVE) and SELECT_BANISH or SELECT_RELEASE
  if missing > 0 then chosen:Add(aux.SelectLevels(p, pool, missing, 1, #pool, why, not offer.exact)) end
  return chosen
end

---------------------------------------------------------------- summons by an effect

local PLANS = {}
for _, key in ipairs {"kind", "monster", "from", "own", "other", "material", "with", "only", "to", "useUp", "position", "exact", "most"} do PLANS[key] = true end

local function ruleOf(monster, plan)
  if plan.kind ~= REASON_RITUAL then
    monster:Wake()
    return rules[monster]
  end
  return monster:IsType(TYPE_RITUAL) and monster:IsMonster() and ((plan.most or plan.with) and ritualByCards or ritualBySum)
end

local function isMaterial(card, plan, e, p)
  if not card:IsCanBeMaterial() or (plan.material and not plan.material(card, e, p)) then return false end
  local isTheirs, isFromCards = not card:IsControler(p), plan.kind == REASON_FUSION or plan.kind == REASON_RITUAL
  if card:IsLocation(LOCATION_MZONE) and (isTheirs or not isFromCards) and card:IsFacedown() then return false end
  if (card:IsLocation(LOCATION_REMOVED) and card:IsFacedown()) or (isTheirs and card:IsUnaffected()) then return false end
  if plan.to == LOCATION_REMOVED or (not plan.to and card:IsLocation(LOCATION_GRAVE)) then return card:IsAbleToRemove() end
  return plan.kind ~= REASON_RITUAL or not card:IsLocation(LOCATION_HAND | LOCATION_MZONE) or card:IsReleasable()
end

-- The material that an effect can use now; nil if a required card cannot be used, as its own card that has left or was turned face-down.
local function offerOf(plan, e, p, with)
  with = with or plan.with and (plan.with(e, p) or NOTHING)
  if with then with = Group.Of():Add(with) end
  if with and (#with == 0 or not with:All(isMaterial, plan, e, p)) then return nil end
  if with and with:Contains(e:GetHandler()) and not e:IsRelated(e:GetHandler()) then return nil end
  local own = plan.own or ((plan.kind == REASON_FUSION or plan.kind == REASON_RITUAL) and LOCATION_HAND | LOCATION_MZONE or LOCATION_MZONE)
  local pool = plan.only and Group.Of() or Duel.Find(isMaterial, p, own, plan.other, nil, plan, e, p)
  return {pool = pool:Add(with), with = with or NOTHING, must = true, only = plan.only, exact = plan.exact, most = plan.most}
end

-- No monster is its own material.
local function offerFor(monster, offer)
  if not offer.pool:Contains(monster) then return offer end
  return {pool = offer.pool:Without(monster), with = offer.with, must = true, only = offer.only, exact = offer.exact, most = offer.most}
end

local function categoryOf(plan, from)
  local places = (plan.own or 0) | (plan.other or 0)
  local banishes = plan.to == LOCATION_REMOVED or places & LOCATION_GRAVE ~= 0 and plan.to ~= LOCATION_DECK
  return CATEGORY_SPECIAL_SUMMON | aux.CategoryOf(from | places) | (banishes and CATEGORY_BANISH or 0)
end

-- Summons a monster with material when an effect resolves; README.md lists the entries of the plan. Returns its category,
-- "can" for the effect's "possible" and "act" for its operation. Both take the required cards as a third argument, in place of "with".
function aux.MaterialSummon(plan)
  for key in pairs(plan) do if not PLANS[key] then error("a summon has no entry '" .. key .. "'", 2) end end
  local from = plan.from or (plan.kind == REASON_RITUAL and LOCATION_HAND or LOCATION_EXTRA)
  local function fits(monster, e, p, offer)
    local rule = ruleOf(monster, plan)
    if not rule or rule.kind ~= plan.kind or (monster:IsLocation(LOCATION_EXTRA) and monster:IsFaceup()) then return false end
    return (not plan.monster or plan.monster(monster, e, p)) and not monster:IsSummonForbidden(offer.pool) and rule.can(monster, p, offerFor(monster, offer))
  end
  local summon = {category = categoryOf(plan, from)}
  function summon.can(e, p, with)
    local offer = offerOf(plan, e, p, with)
    return offer ~= nil and Duel.Has(fits, p, from, 0, 1, nil, e, p, offer)
  end
  function summon.act(e, p, with)
    local offer = offerOf(plan, e, p, with)
    local monster = offer and Duel.Select(SELECT_SPECIAL_SUMMON, p, fits, from, 0, 1, 1, nil, e, p, offer):First()
    if not monster then return nil end
    local chosen = ruleOf(monster, plan).choose(monster, p, offerFor(monster, offer))
    if plan.useUp then plan.useUp(chosen) else Duel.UseAsMaterial(monster, chosen, plan.kind, plan.to) end
    return Duel.SpecialSummon(monster, p, plan.position, plan.kind) > 0 and monster or nil
  end
  return summon
end

-- A spell that does nothing but such a summon.
function aux.AddSummonSpell(card, plan)
  local summon = aux.MaterialSummon(plan)
  card:RegisterEffect(Effect.Activation{category = summon.category, possible = summon.can, operation = summon.act})
end

local function addRitual(card, filter, isExact)
  aux.AddSummonSpell(card, {kind = REASON_RITUAL, monster = filter and function(monster) return filter(monster) end, exact = isExact})
end

function aux.AddRitualProcGreater(card, filter) addRitual(card, filter, false) end
function aux.AddRitualProcEqual(card, filter) addRitual(card, filter, true) end
aux.AddRitualProcGreater2, aux.AddRitualProcEqual2 = aux.AddRitualProcGreater, aux.AddRitualProcEqual

function aux.AddRitualProcGreaterCode(card, code) addRitual(card, aux.FilterBoolFunction(Card.IsCode, code), false) end
function aux.AddRitualProcEqualCode(card, code) addRitual(card, aux.FilterBoolFunction(Card.IsCode, code), true) end
aux.AddRitualProcGreater2Code, aux.AddRitualProcEqual2Code = aux.AddRitualProcGreaterCode, aux.AddRitualProcEqualCode

function aux.AddRitualProcGreater2Code2(card, code, other) addRitual(card, aux.FilterBoolFunction(Card.IsCode, code, other), false) end
function aux.AddRitualProcEqual2Code2(card, code, other) addRitual(card, aux.FilterBoolFunction(Card.IsCode, code, other), true) end

-- The third argument behind the card is false when the levels have to be met exactly.
function aux.AddRitualProcUltimate(card, filter, _, mayExceed) addRitual(card, filter, mayExceed == false) end

-- Needs 3 tributes, cannot be set, and cannot be targeted by the opponent.
function aux.AddDivineSummon(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_SET_TRIBUTES, range = LOCATION_HAND, value = 3})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_SET, range = LOCATION_HAND})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_TARGET, from = aux.FromOpponent})
end
