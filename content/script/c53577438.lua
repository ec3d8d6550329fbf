-- Calcurion Abacus
local s, id = GetID()

local TOKEN = 93104633
local PLACES = LOCATION_HAND | LOCATION_DECK | LOCATION_GRAVE

function s.isCalcurion(c) return c:IsSetCard(0x1D1) and c:IsMonster() end
function s.other(c) return s.isCalcurion(c) and not c:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    desc = 2, event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, must = true, count = 1, key = 3,
  }, aux.MakesToken(TOKEN)))
  c:RegisterEffect(Effect.Ignition({
    desc = 0, count = 1, key = 1, cost = aux.TributeCost(function(m) return m:IsCode(TOKEN) end),
  }, aux.Summons(s.other, PLACES)))
  c:RegisterEffect(Effect.Ignition{
    desc = 1, count = 1, key = 2, range = LOCATION_GRAVE, category = CATEGORY_TO_HAND | CATEGORY_FROM_GRAVE,
    condition = aux.HasNoMonsters, cost = aux.BanishCost(s.isCalcurion, LOCATION_GRAVE),
    operation = function(e) if e:IsRelated(e:GetHandler()) then Duel.SendToHand(e:GetHandler()) end end,
  })
end
