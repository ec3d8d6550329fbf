-- How monsters are summoned with others as material. The first argument is always the card that has the procedure.

---------------------------------------------------------------- choosing material

-- Whether cards from the pool, added to the chosen ones, can make a set that is accepted.
local function canComplete(pool, from, chosen, most, accepts)
  if accepts(chosen) then return true end
  if #chosen >= most then return false end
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

-- Lets a player take material card by card; only cards that lead to an accepted set are offered. Nil when he calls it off,
-- unless he must choose.
local function chooseSet(player, pool, most, accepts, what, must)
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
    local card = Duel.SelectOneOrStop(player, offered, chosen, isComplete, not must and #chosen == 0, 1, most, what)
    if not card then return isComplete and chosen or nil end
    if chosen:Contains(card) then chosen = chosen:Without(card) else chosen:Add(card) end
  end
end

function aux.CanComplete(pool, most, accepts) return canComplete(pool, 1, Group.Of(), most, accepts) end
aux.ChooseSet = chooseSet

local function materialsOnField(card, player, filter)
  return Duel.GetFieldMaterial(player):Filter(filter, card)
end

-- The way out of the extra deck that needs no spell. "choose" gives the material, or nil when the player changes his mind.
local function addExtraProcedure(card, kind, least, can, choose)
  card:RegisterEffect(Effect.Procedure{
    range = LOCATION_EXTRA, value = kind,
    leastMonsters = least,
    condition = function(e, p) return can(e:GetHandler(), p) end,
    cost = function(e, p)
      local chosen = choose(e:GetHandler(), p)
      if not chosen then return false end
      Duel.UseAsMaterial(e:GetHandler(), chosen, kind)
    end,
  })
end

---------------------------------------------------------------- xyz

-- Monsters of one level, laid under the new one. The last argument allows more than the least number.
function aux.AddXyzProcedure(card, filter, level, count, _, _, most)
  most = most or count
  local function fits(c, xyz) return c:IsXyzLevel(xyz, level) and not c:IsToken() and (not filter or filter(c, xyz)) end
  addExtraProcedure(card, REASON_XYZ, count,
    function(xyz, p) return #materialsOnField(xyz, p, fits) >= count end,
    function(xyz, p)
      local chosen = Duel.SelectFrom(p, materialsOnField(xyz, p, fits), count, most, SELECT_XYZ_MATERIAL, true)
      return #chosen > 0 and chosen or nil
    end)
end

-- Any monsters that pass the filter; the check looks at all of them together.
function aux.AddXyzProcedureLevelFree(card, filter, check, least, most)
  most = most or least
  local function accepts(chosen) return #chosen >= least and (not check or check(chosen)) end
  local function fits(c, xyz) return not c:IsToken() and (not filter or filter(c, xyz)) end
  addExtraProcedure(card, REASON_XYZ, least,
    function(xyz, p) return aux.CanComplete(materialsOnField(xyz, p, fits), most, accepts) end,
    function(xyz, p) return chooseSet(p, materialsOnField(xyz, p, fits), most, accepts, SELECT_XYZ_MATERIAL) end)
end

-- "Also by using 1 such monster you control as material, together with its materials."
function aux.AddXyzOverlay(card, filter)
  local function fits(c, xyz, p) return filter(c) and Duel.HasRoomFor(xyz, p, c) end
  addExtraProcedure(card, REASON_XYZ, 1,
    function(xyz, p) return Duel.GetFieldMaterial(p):Any(fits, xyz, p) end,
    function(xyz, p)
      local chosen = Duel.SelectFrom(p, Duel.GetFieldMaterial(p):Filter(fits, xyz, p), 1, 1, SELECT_XYZ_MATERIAL, true)
      if #chosen == 0 then return nil end
      Duel.Attach(xyz, chosen[1]:GetOverlayGroup())
      return chosen
    end)
end

---------------------------------------------------------------- synchro

-- Whether so many of these monsters have levels that add up to the total.
local function hasSum(pool, from, total, least, most)
  if total == 0 and least <= 0 then return true end
  if total <= 0 or most == 0 then return false end
  for i = from, #pool do
    if hasSum(pool, i + 1, total - pool[i]:GetLevel(), least - 1, most - 1) then return true end
  end
  return false
end

-- One tuner and other monsters whose levels add up to the new one's.
function aux.AddSynchroProcedure(card, tunerFilter, otherFilter, least, most)
  least, most = least or 1, most or 99
  local function others(synchro, p, tuner)
    return materialsOnField(synchro, p, function(c) return c ~= tuner and c:IsNotTuner() and c:GetLevel() > 0 and (not otherFilter or otherFilter(c, synchro)) end)
  end
  local function tuners(synchro, p)
    return materialsOnField(synchro, p, function(c)
      return c:IsTuner() and (not tunerFilter or tunerFilter(c, synchro)) and hasSum(others(synchro, p, c), 1, synchro:GetLevel() - c:GetLevel(), least, most)
    end)
  end
  addExtraProcedure(card, REASON_SYNCHRO, 1 + least,
    function(synchro, p) return #tuners(synchro, p) > 0 end,
    function(synchro, p)
      local chosen = Duel.SelectFrom(p, tuners(synchro, p), 1, 1, SELECT_SYNCHRO_MATERIAL, true)
      local tuner = chosen:First()
      if not tuner then return nil end
      local rest = others(synchro, p, tuner)
      return chosen:Add(aux.SelectLevels(p, rest, synchro:GetLevel() - tuner:GetLevel(), least, most, SELECT_SYNCHRO_MATERIAL))
    end)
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
  local function accepts(chosen)
    return #chosen >= count and chosen:Sum(Card.GetLevel) == card:GetLevel() and aux.FillsSlots(slots, chosen)
  end
  local function pool(p) return materialsOnField(card, p, function(c) return c:GetLevel() > 0 end) end
  addExtraProcedure(card, REASON_SYNCHRO, count,
    function(_, p) return aux.CanComplete(pool(p), #slots - 1 + (most or 1), accepts) end,
    function(_, p) return chooseSet(p, pool(p), #slots - 1 + (most or 1), accepts, SELECT_SYNCHRO_MATERIAL) end)
end

-- Asks for monsters whose levels make up a total, or more than it.
function aux.SelectLevels(player, pool, total, least, most, what, mayExceed)
  local levels = {}
  for i = 1, #pool do levels[i] = pool[i]:GetLevel() end
  return Duel.SelectSum(player, pool, total, least, math.min(most, #pool), what, mayExceed or false, table.unpack(levels))
end

---------------------------------------------------------------- link

-- Link monsters count as one material or as many as their rating.
local function canCount(chosen, i, total)
  if i > #chosen then return total == 0 end
  if total <= 0 then return false end
  local rating = chosen[i]:GetLink()
  return canCount(chosen, i + 1, total - 1) or (rating > 1 and canCount(chosen, i + 1, total - rating))
end

function aux.AddLinkProcedure(card, filter, least, most, check)
  local rating = card:GetLink()
  least, most = least or 2, most or rating
  local function accepts(p)
    return function(chosen)
      return #chosen >= least and canCount(chosen, 1, rating) and (not check or check(chosen)) and Duel.HasRoomFor(card, p, chosen)
    end
  end
  addExtraProcedure(card, REASON_LINK, least,
    function(link, p) return aux.CanComplete(materialsOnField(link, p, filter), most, accepts(p)) end,
    function(link, p) return chooseSet(p, materialsOnField(link, p, filter), most, accepts(p), SELECT_LINK_MATERIAL) end)
end

---------------------------------------------------------------- ritual

-- A ritual spell: its monster from the hand, for tributes whose levels make up the monster's.
local function addRitual(card, filter, isExact)
  local function tributes(p, monster)
    return Duel.Find(function(c) return c ~= monster and c:GetLevel() > 0 and c:IsReleasable() end, p, LOCATION_HAND | LOCATION_MZONE)
  end
  local function isEnough(pool, monster)
    if isExact then return hasSum(pool, 1, monster:GetLevel(), 1, #pool) end
    return pool:Sum(Card.GetLevel) >= monster:GetLevel()
  end
  local function fits(monster, _, p)
    if not (monster:IsType(TYPE_RITUAL) and monster:IsMonster()) or (filter and not filter(monster)) then return false end
    local pool = tributes(p, monster)
    return isEnough(pool, monster) and Duel.HasRoomFor(monster, p, pool)
  end
  card:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON,
    possible = aux.Exists(fits, LOCATION_HAND),
    operation = function(e, p)
      local monster = Duel.Select(SELECT_SPECIAL_SUMMON, p, fits, LOCATION_HAND, 0, 1, 1, nil, e, p):First()
      if not monster then return end
      local pool, chosen, missing = tributes(p, monster), Group.Of(), monster:GetLevel()
      if Duel.CountFreeZones(p, LOCATION_MZONE) == 0 then -- one of them has to make room
        chosen = Duel.SelectFrom(p, pool:Filter(Card.IsLocation, LOCATION_MZONE), 1, 1, SELECT_RELEASE)
        pool, missing = pool:Without(chosen), missing - chosen:Sum(Card.GetLevel)
      end
      if missing > 0 then chosen:Add(aux.SelectLevels(p, pool, missing, 1, #pool, SELECT_RELEASE, not isExact)) end
      Duel.UseAsMaterial(monster, chosen, REASON_RITUAL)
      Duel.SpecialSummon(monster, p, POS_FACEUP, REASON_RITUAL)
    end,
  })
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
