-- Pallbearer in a Borrowed Cloak
local s, id = GetID()

local COAT = 98827725

function s.filter(card) return card:IsCode(COAT) or (card:IsMonster() and card:IsSetCard(0x241) and not card:IsCode(id)) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({range = LOCATION_GRAVE, count = 1, key = 1, cost = aux.BanishSelf}, aux.Searches(s.filter)))
end
