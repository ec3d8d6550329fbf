-- Spindrel Shuttle
local s, id = GetID()

local PLACES = LOCATION_HAND | LOCATION_ONFIELD

function s.isKin(card) return card:IsSetCard(0x103) and card:IsFaceupEx() end

function s.initial_effect(c)
  local search = aux.Searches(aux.AND(s.isKin, Card.IsMonster))
  local price = aux.Both({
    can = function() return not c:HasFlagEffect(id) end,
    act = function() c:RegisterFlagEffect(id, RESET_PHASE + PHASE_END) end,
  }, aux.ShuffleBackCost(s.isKin, PLACES))
  c:RegisterEffect(Effect.Activation{
    desc = 0,
    cost = function(e, p)
      e:SetLabel(price.leaves(e, p, search.possible) and Duel.SelectYesNo(p, TEXT_APPLY_NOW) and 1 or 0)
      if e:GetLabel() == 0 then return end
      price.act(e, p, search.possible)
      e:AddCategory(search.category)
    end,
    operation = function(e, p) if e:GetLabel() == 1 then search.operation(e, p) end end,
  })
  c:RegisterEffect(Effect.Quick({desc = 1, cost = price}, search))
end
