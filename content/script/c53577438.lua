-- Calcurion Abacus
local s, id = GetID()

function s.isCalcurion(c) return c:IsSetCard(0x1D1) and c:IsMonster() end
function s.other(c) return s.isCalcurion(c) and not c:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    desc = 0, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK,
    cost = aux.SendCost(s.isCalcurion, LOCATION_MZONE),
    possible = aux.Exists(s.other, LOCATION_DECK),
    operation = function(_, p) aux.SummonFrom(p, s.other, LOCATION_DECK) end,
  })
  c:RegisterEffect(Effect.Ignition{
    desc = 1, count = 1, key = 2, range = LOCATION_GRAVE, category = CATEGORY_TO_HAND | CATEGORY_FROM_GRAVE,
    cost = aux.BanishCost(s.isCalcurion, LOCATION_GRAVE),
    operation = function(e) if e:IsRelated(e:GetHandler()) then Duel.SendToHand(e:GetHandler()) end end,
  })
end
