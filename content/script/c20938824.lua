-- Quirlish Beetle
local s, id = GetID()

local PLACES = LOCATION_HAND | LOCATION_GRAVE

function s.isLost(m) return m:IsSetCard(0x1BF) and m:IsMonster() and m:IsFaceup() end

function s.initial_effect(c)
  local function isOther(card) return card:IsSetCard(0x1BF) and card ~= c and card:IsAbleToRemove() end
  c:RegisterEffect(Effect.Quick{
    range = LOCATION_HAND, count = 1, key = 1, category = CATEGORY_BANISH | CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    possible = aux.AND(aux.CanSummonSelf, aux.Exists(isOther, PLACES)),
    operation = function(e, p) if aux.BanishOwn(p, isOther, PLACES) then aux.SummonSelf()(e, p) end end,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_BANISHED, desc = 1, count = 1, key = 2, category = CATEGORY_TO_HAND, cost = aux.PayLife(100),
    target = aux.Target(s.isLost, LOCATION_REMOVED, 0, 1, 1, SELECT_ADD_TO_HAND),
    operation = function(e) Duel.SendToHand(e:GetTargets()) end,
  })
end
